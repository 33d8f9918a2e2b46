// The yardstick for encoding: two messages spelt out on a DataView that is known to be large enough.

import {
  type AttrSocketVo,
  type BattleHasSkillSocketVo,
  type BattlePreDataSocketVo,
  type FormationInfoSocketVo,
  M_BAG_INIT,
  M_BATTLE_ROUND_START,
  type PropBagSocketVo,
  type SkillInfoSocketVo,
  type StoneInfoSocketVo,
  type TroopInfoSocketVo,
} from '#protocol';

/**
 * One buffer serves all calls, so no encoding has to grow or allocate its working space. A write
 * past its end throws a RangeError. For scale, 200 items with empty lists need 9,607 bytes: 7 for
 * the head of the message and 48 for each item.
 */
const scratch = new Uint8Array(65_536);
const view = new DataView(scratch.buffer);
/**
 * Shared by all writers: each one writes from here and moves it just past its own bytes.
 */
let at = 0;

/**
 * The count is a signed 16-bit number, so a list may have at most 32,767 elements; beyond that it
 * would wrap to a negative count.
 */
function writeCount(list: unknown[]): void {
  view.setInt16(at, list.length);
  at += 2;
}

/**
 * The setters keep only the low bits that fit and do not complain, so a key outside the 16-bit
 * range would be changed silently.
 */
function writeAttr(attr: AttrSocketVo): void {
  view.setInt16(at, attr.key.value);
  view.setInt32(at + 2, attr.value);
  at += 6;
}

function writeStone(stone: StoneInfoSocketVo): void {
  view.setInt8(at, stone.holeId.value);
  view.setInt32(at + 1, stone.stoneTid);
  at += 5;
}

/**
 * Fields, widths and order must stay the same as in the reader of items; a change to one needs the
 * same change in the other, and in every offset after it within that fixed part.
 */
function writeItem(item: PropBagSocketVo): void {
  view.setInt32(at, item.id);
  view.setInt32(at + 4, item.tid);
  view.setInt16(at + 8, item.pos.value);
  view.setInt32(at + 10, item.count);
  view.setInt32(at + 14, item.expiredTime);
  view.setInt16(at + 18, item.strength.value);
  at += 20;
  writeCount(item.stoneInfo);
  for (const element of item.stoneInfo) writeStone(element);
  view.setInt8(at, item.color.value);
  // High word before low word, which together make one big-endian 64-bit number.
  view.setInt32(at + 1, item.playerId.high);
  view.setInt32(at + 5, item.playerId.low);
  view.setInt32(at + 9, item.generalId);
  view.setInt16(at + 13, item.upgrade.value);
  view.setInt32(at + 15, item.rideExp);
  // Moves past the 19 bytes from the colour to the ride experience, so that the next count lands
  // right behind them.
  at += 19;
  writeCount(item.washingAttr);
  for (const element of item.washingAttr) writeAttr(element);
  writeCount(item.baseAttr);
  for (const element of item.baseAttr) writeAttr(element);
  writeCount(item.danAttr);
  for (const element of item.danAttr) writeAttr(element);
  view.setInt8(at, item.upQualityStep.value);
  at += 1;
}

/**
 * Five fields in 8 bytes; the one-byte ones at offsets 0 and 5 leave the others unaligned, which
 * DataView allows.
 */
function writeFormation(formation: FormationInfoSocketVo): void {
  view.setInt8(at, formation.pos.value);
  view.setInt16(at + 1, formation.id.value);
  view.setInt16(at + 3, formation.level.value);
  view.setInt8(at + 5, formation.flagUse.value);
  view.setInt16(at + 6, formation.train.value);
  at += 8;
}

function writeTroop(troop: TroopInfoSocketVo): void {
  view.setInt8(at, troop.pos.value);
  view.setInt16(at + 1, troop.id.value);
  view.setInt16(at + 3, troop.level.value);
  view.setInt8(at + 5, troop.flagUse.value);
  at += 6;
}

function writeSkill(skill: BattleHasSkillSocketVo): void {
  view.setInt32(at, skill.tid);
  view.setInt16(at + 4, skill.lvl.value);
  at += 6;
}

function writePassive(passive: SkillInfoSocketVo): void {
  view.setInt32(at, passive.skillId);
  view.setInt16(at + 4, passive.level.value);
  at += 6;
}

/**
 * The skill, passive, attribute, soldier attribute and equipment lists carry nothing but their
 * counts to tell them apart, so their order is fixed.
 */
function writeSide(side: BattlePreDataSocketVo): void {
  view.setInt32(at, side.generalId);
  view.setInt32(at + 4, side.tid);
  at += 8;
  writeFormation(side.formation);
  writeTroop(side.troop);
  writeCount(side.skillList);
  for (const element of side.skillList) writeSkill(element);
  writeCount(side.passiveSkill);
  for (const element of side.passiveSkill) writePassive(element);
  writeCount(side.attrList);
  for (const element of side.attrList) writeAttr(element);
  writeCount(side.soldierAttrList);
  for (const element of side.soldierAttrList) writeAttr(element);
  writeCount(side.equipList);
  for (const element of side.equipList) writeItem(element);
  view.setInt16(at, side.upgrade.value);
  view.setInt16(at + 2, side.awake.value);
  view.setInt16(at + 4, side.upQuality.value);
  at += 6;
}

export function writeBag(message: M_BAG_INIT): Uint8Array {
  // The message number goes to the very start whatever the position was, and the body follows from
  // byte 2. Resetting the position is what lets the buffer be used again.
  view.setUint16(0, M_BAG_INIT.MSG);
  at = 2;
  view.setInt8(at, message.type.value);
  view.setInt16(at + 1, message.capacity.value);
  at += 3;
  writeCount(message.list);
  for (const element of message.list) writeItem(element);
  // The copy is needed because the next message overwrites the buffer. Its cost is part of the
  // measured encoding.
  return scratch.slice(0, at);
}

export function writeBattleStart(message: M_BATTLE_ROUND_START): Uint8Array {
  view.setUint16(0, M_BATTLE_ROUND_START.MSG);
  at = 2;
  view.setInt32(at, message.randomSeed);
  at += 4;
  writeSide(message.attack);
  writeSide(message.defense);
  view.setInt32(at, message.cityId);
  view.setInt8(at + 4, message.cityType.value);
  view.setInt32(at + 5, message.attCounsellorSkillId);
  view.setInt32(at + 9, message.defCounsellorSkillId);
  view.setInt16(at + 13, message.round.value);
  view.setInt8(at + 15, message.isReview.value);
  view.setInt32(at + 16, message.attTitleId);
  view.setInt32(at + 20, message.defTitleId);
  // The position still stands before the closing 24 bytes, so they are added here. With all lists
  // empty the frame has 106 bytes: 2 + 4 + 2 × 38 + 24.
  return scratch.slice(0, at + 24);
}
