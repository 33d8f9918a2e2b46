/*
 * Builds two messages with plenty of nested data: a bag of 200 items and a battle start with two
 * full sides. Values are fixed or computed from an index, so repeated calls give equal content.
 * The small builders feed the larger ones: attributes go into equipment, and equipment goes into
 * the bag as well as into both sides of the battle.
 */
import type { PlainFields } from '#core/codec/index';
import { BagType, type BattlePreDataSocketVo, M_BAG_INIT, M_BATTLE_ROUND_START, type PropBagSocketVo } from '#protocol';

function times<T>(count: number, make: (index: number) => T): T[] {
  return Array.from({ length: count }, (_, index) => make(index));
}

function attributes(count: number) {
  return times(count, (index) => ({ key: 101 + index, value: 250 + index * 1375 }));
}

/**
 * Counts stay within 1 to 999: index 26 gives 963, index 27 gives 1 again. The player id is a
 * string because it is 2^53 + 1, which a number cannot hold exactly.
 */
function stack(index: number): Partial<PlainFields<PropBagSocketVo>> {
  return {
    id: 500_000 + index,
    tid: 110_000 + index * 7,
    pos: index + 1,
    count: 1 + ((index * 37) % 999),
    expiredTime: index % 10 === 0 ? 1_800_000_000 : 0,
    color: 1 + (index % 6),
    playerId: '9007199254740993',
  };
}

/**
 * The spread comes first, so that the count of 1 replaces that of the stack.
 */
function equipment(index: number): Partial<PlainFields<PropBagSocketVo>> {
  return {
    ...stack(index),
    count: 1,
    strength: 40 + index,
    upgrade: 3,
    stoneInfo: times(3, (hole) => ({ holeId: hole + 1, stoneTid: 120_001 + hole })),
    washingAttr: attributes(3),
    baseAttr: attributes(2),
  };
}

function side(generalId: number): PlainFields<BattlePreDataSocketVo> {
  return {
    generalId,
    tid: 1010,
    formation: { pos: 1, id: 4, level: 12, flagUse: 1, train: 3 },
    troop: { pos: 2, id: 7, level: 15, flagUse: 1 },
    skillList: times(4, (index) => ({ tid: 20_010 + index, lvl: 5 })),
    passiveSkill: times(6, (index) => ({ skillId: 30_010 + index, level: 8 })),
    attrList: attributes(27),
    soldierAttrList: attributes(22),
    equipList: times(6, equipment),
    upgrade: 9,
    awake: 4,
    upQuality: 2,
  };
}

/** 200 items, every fourth a piece of equipment with gems and attributes. */
export function sampleBag(): M_BAG_INIT {
  const list = times(200, (index) => (index % 4 === 0 ? equipment(index) : stack(index)));
  return M_BAG_INIT.of({ type: BagType.BAG, capacity: 300, list });
}

export function sampleBattleStart(): M_BATTLE_ROUND_START {
  const sides = { attack: side(17), defense: side(9001) };
  return M_BATTLE_ROUND_START.of({ randomSeed: 987_654_321, ...sides, cityId: 208, cityType: 1, round: 1 });
}
