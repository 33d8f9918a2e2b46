// The yardstick for decoding: two messages spelt out on a DataView, making the same objects as the codec.

import { Int8, Int16, Int64 } from '#core/codec/index';
import {
  AttrSocketVo,
  BattleHasSkillSocketVo,
  BattlePreDataSocketVo,
  FormationInfoSocketVo,
  M_BAG_INIT,
  M_BATTLE_ROUND_START,
  PropBagSocketVo,
  SkillInfoSocketVo,
  StoneInfoSocketVo,
  TroopInfoSocketVo,
} from '#protocol';

/**
 * All readers share this view and position. Each starts at the position and leaves it just behind
 * its own data, so the order of calls must be the order of the fields in the frame. The two
 * exported functions set both anew.
 */
let view: DataView;
let at = 0;

/**
 * Takes the two-byte count and returns a list that already has its final length but no elements
 * yet; the caller fills it by index. DataView reads big-endian unless told otherwise, as is the
 * case throughout. A negative count would make the array constructor throw.
 */
function startList<T>(): T[] {
  const count = view.getInt16(at);
  at += 2;
  return count === 0 ? [] : new Array(count);
}

/**
 * Uses 6 bytes, 2 for the key and 4 for the value. As in the other readers, offsets count from the
 * start of the fixed part and the position moves once at its end.
 */
function readAttr(): AttrSocketVo {
  const attr = new AttrSocketVo();
  attr.key = new Int16(view.getInt16(at));
  attr.value = view.getInt32(at + 2);
  at += 6;
  return attr;
}

/**
 * Uses 5 bytes: 1 for the hole and 4 for the stone.
 */
function readStone(): StoneInfoSocketVo {
  const stone = new StoneInfoSocketVo();
  stone.holeId = new Int8(view.getInt8(at));
  stone.stoneTid = view.getInt32(at + 1);
  at += 5;
  return stone;
}

/**
 * Alternates fixed parts with lists of varying length, so offsets can only be counted afresh after
 * each list. With all lists empty an item takes 48 bytes: 20 + 2 + 19 + 3 × 2 + 1. Each stone adds
 * 5 and each attribute 6.
 */
function readItem(): PropBagSocketVo {
  const item = new PropBagSocketVo();
  item.id = view.getInt32(at);
  item.tid = view.getInt32(at + 4);
  item.pos = new Int16(view.getInt16(at + 8));
  item.count = view.getInt32(at + 10);
  item.expiredTime = view.getInt32(at + 14);
  item.strength = new Int16(view.getInt16(at + 18));
  at += 20;
  item.stoneInfo = startList();
  for (let i = 0; i < item.stoneInfo.length; i++) item.stoneInfo[i] = readStone();
  item.color = new Int8(view.getInt8(at));
  // The frame carries the high word first, at offset 1, while the constructor takes the low word
  // first.
  item.playerId = new Int64(view.getInt32(at + 5), view.getInt32(at + 1));
  item.generalId = view.getInt32(at + 9);
  item.upgrade = new Int16(view.getInt16(at + 13));
  item.rideExp = view.getInt32(at + 15);
  // 1 + 8 + 4 + 2 + 4 bytes, from the colour to the ride experience.
  at += 19;
  item.washingAttr = startList();
  for (let i = 0; i < item.washingAttr.length; i++) item.washingAttr[i] = readAttr();
  item.baseAttr = startList();
  for (let i = 0; i < item.baseAttr.length; i++) item.baseAttr[i] = readAttr();
  item.danAttr = startList();
  for (let i = 0; i < item.danAttr.length; i++) item.danAttr[i] = readAttr();
  item.upQualityStep = new Int8(view.getInt8(at));
  at += 1;
  return item;
}

/**
 * Uses 8 bytes: 1 + 2 + 2 + 1 + 2.
 */
function readFormation(): FormationInfoSocketVo {
  const formation = new FormationInfoSocketVo();
  formation.pos = new Int8(view.getInt8(at));
  formation.id = new Int16(view.getInt16(at + 1));
  formation.level = new Int16(view.getInt16(at + 3));
  formation.flagUse = new Int8(view.getInt8(at + 5));
  formation.train = new Int16(view.getInt16(at + 6));
  at += 8;
  return formation;
}

/**
 * Has the layout of a formation without its last field, hence 6 bytes.
 */
function readTroop(): TroopInfoSocketVo {
  const troop = new TroopInfoSocketVo();
  troop.pos = new Int8(view.getInt8(at));
  troop.id = new Int16(view.getInt16(at + 1));
  troop.level = new Int16(view.getInt16(at + 3));
  troop.flagUse = new Int8(view.getInt8(at + 5));
  at += 6;
  return troop;
}

function readSkill(): BattleHasSkillSocketVo {
  const skill = new BattleHasSkillSocketVo();
  skill.tid = view.getInt32(at);
  skill.lvl = new Int16(view.getInt16(at + 4));
  at += 6;
  return skill;
}

/**
 * Has the same 6 bytes as a skill above, but fills a different class with different field names.
 */
function readPassive(): SkillInfoSocketVo {
  const passive = new SkillInfoSocketVo();
  passive.skillId = view.getInt32(at);
  passive.level = new Int16(view.getInt16(at + 4));
  at += 6;
  return passive;
}

/**
 * Reads one army: 8 bytes of ids, the formation, the troop, five lists and three short numbers.
 * With all lists empty that makes 38 bytes: 8 + 8 + 6 + 5 × 2 + 6.
 */
function readSide(): BattlePreDataSocketVo {
  const side = new BattlePreDataSocketVo();
  side.generalId = view.getInt32(at);
  side.tid = view.getInt32(at + 4);
  at += 8;
  side.formation = readFormation();
  side.troop = readTroop();
  side.skillList = startList();
  for (let i = 0; i < side.skillList.length; i++) side.skillList[i] = readSkill();
  side.passiveSkill = startList();
  for (let i = 0; i < side.passiveSkill.length; i++) side.passiveSkill[i] = readPassive();
  side.attrList = startList();
  for (let i = 0; i < side.attrList.length; i++) side.attrList[i] = readAttr();
  side.soldierAttrList = startList();
  for (let i = 0; i < side.soldierAttrList.length; i++) side.soldierAttrList[i] = readAttr();
  side.equipList = startList();
  // Equipment has the full layout of a bag item, including its nested lists.
  for (let i = 0; i < side.equipList.length; i++) side.equipList[i] = readItem();
  side.upgrade = new Int16(view.getInt16(at));
  side.awake = new Int16(view.getInt16(at + 2));
  side.upQuality = new Int16(view.getInt16(at + 4));
  at += 6;
  return side;
}

export function readBag(frame: Uint8Array): M_BAG_INIT {
  // The frame may be a window into a larger buffer, so its own offset and length must be passed
  // on.
  view = new DataView(frame.buffer, frame.byteOffset, frame.length);
  // Skips the two bytes of the message number, which are not checked here.
  at = 2;
  const message = new M_BAG_INIT();
  message.type = new Int8(view.getInt8(at));
  message.capacity = new Int16(view.getInt16(at + 1));
  at += 3;
  message.list = startList();
  for (let i = 0; i < message.list.length; i++) message.list[i] = readItem();
  return message;
}

export function readBattleStart(frame: Uint8Array): M_BATTLE_ROUND_START {
  view = new DataView(frame.buffer, frame.byteOffset, frame.length);
  at = 2;
  const message = new M_BATTLE_ROUND_START();
  message.randomSeed = view.getInt32(at);
  at += 4;
  // Both sides have the same layout, so only the order tells the attacker from the defender.
  message.attack = readSide();
  message.defense = readSide();
  // The last 24 bytes are read by offset. The position is not moved past them, since nothing
  // follows.
  message.cityId = view.getInt32(at);
  message.cityType = new Int8(view.getInt8(at + 4));
  message.attCounsellorSkillId = view.getInt32(at + 5);
  message.defCounsellorSkillId = view.getInt32(at + 9);
  message.round = new Int16(view.getInt16(at + 13));
  message.isReview = new Int8(view.getInt8(at + 15));
  message.attTitleId = view.getInt32(at + 16);
  message.defTitleId = view.getInt32(at + 20);
  return message;
}
