/*
 * Works out the forge's tables for strengthening, advancing, washing and gem synthesis from a few
 * constants and the lists of equipment and jewels. Some tables are numbered from 1 and others are
 * keyed by item id, so a reader must know which it holds. Everything is computed once on loading,
 * and the tables keyed by item pick up new pieces from the item lists by themselves. Quality
 * numbers are used as factors throughout, not just as labels.
 */
import { ColorType, JewelType, PropsEquipSubType as Kind } from '#protocol';
import { equipment, jewels } from '../../items/equipment';
import { type Attribute, attributes } from '../rows';

/**
 * Entries 1 and 2 of `locksNeeded` go out as params 5406 and 5407; entry 0 costs nothing and is
 * not sent.
 */
export const WASH = { item: 130001, lock: 130003, locksNeeded: [0, 1, 3] };
/** Silver for one attempt: at level 0, and more for each level. The client knows the generals' 96 by itself. */
export const STRENGTH_PRICE = { general: { base: 500, perLevel: 96 }, subGeneral: { base: 300, perLevel: 20 } };

const { GREEN, BLUE, VIOLET, ORANGE, RED } = ColorType;
const GENERAL_KINDS = [Kind.WEAPON, Kind.CLOTH, Kind.JADE, Kind.BOOK];
const SUB_KINDS = [Kind.SUB_WEAPON, Kind.SUB_CLOTH, Kind.SUB_JADE, Kind.SUB_BOOK];
/**
 * Multiplied by the quality to give the highest level: a piece of quality 3 stops at 90.
 */
const LEVELS_PER_QUALITY = 30;
/**
 * The length of this list sets the number of steps. Reaching the top takes 1 + 1 + 2 + 2 + 3 = 9
 * copies.
 */
const COPIES_BY_STEP = [1, 1, 2, 2, 3];
/** In hundredths of a per cent. */
const BONUS_PER_STEP = 2000;
const GEMS_PER_SYNTHESIS = 3;

const piecesOf = (kinds: readonly (number | string)[]) => equipment.filter(({ row }) => kinds.includes(row.subType));
const numbered = <Row>(rows: Row[]): Record<number, Row> =>
  Object.fromEntries(rows.map((row, index) => [index + 1, row]));

/**
 * Only three of the four strengthening prices are listed, so a change to the generals' `perLevel`
 * does not reach the client through this table. At level 10 an attempt costs 500 + 960 = 1460 for
 * a general's piece and 300 + 200 = 500 for a sub-general's.
 */
export const forgeParams = {
  1192: { num: STRENGTH_PRICE.general.base },
  1219: { num: STRENGTH_PRICE.subGeneral.base },
  1220: { num: STRENGTH_PRICE.subGeneral.perLevel },
  5401: { num: 2000 },
  5402: { num: 4000 },
  5403: { num: 6000 },
  5404: { num: 8000 },
  5405: { num: 9500 },
  5406: { num: WASH.locksNeeded[1] },
  5407: { num: WASH.locksNeeded[2] },
};

/** `suit` is the kind of equipment and `id` its quality. */
export const strengthRows = numbered(
  GENERAL_KINDS.flatMap((suit) =>
    [GREEN, BLUE, VIOLET, ORANGE, RED].map((id) => ({ suit, id, max_lv: LEVELS_PER_QUALITY * id })),
  ),
);

export const subStrengthRows = Object.fromEntries(
  piecesOf(SUB_KINDS).map(({ tid, row }) => [tid, { tid, max_lv: LEVELS_PER_QUALITY * row.color }]),
);

const stepsOf = (tid: number) => ({
  equip_upgrade: COPIES_BY_STEP.map((count, index) => {
    // The material is the piece's own id, so only copies of itself advance it. The bonus is the
    // total at that step and not an increase: 2000 at step 1 and 10000, or 100 per cent, at step
    // 5.
    return { step: index + 1, step_item1: [tid, count], attr_percent: BONUS_PER_STEP * (index + 1) };
  }),
});

/**
 * Pieces below blue yield an empty list, which `flatMap` drops, so they have no row at all.
 */
const upgradeRowsOf = (kinds: readonly number[]) =>
  Object.fromEntries(piecesOf(kinds).flatMap(({ tid, row }) => (row.color >= BLUE ? [[tid, stepsOf(tid)]] : [])));

export const upgradeRows = upgradeRowsOf(GENERAL_KINDS);
export const subUpgradeRows = upgradeRowsOf(SUB_KINDS);

/** The highest values for each point of quality, in the base, luck, high and rare pool. */
const WASH_POOLS: Record<number, Parameters<typeof attributes>[0][]> = {
  [Kind.WEAPON]: [{ force: 12 }, { hp: 160 }, { hit: 80 }, { crit: 80 }],
  [Kind.CLOTH]: [{ command: 12 }, { hp: 200 }, { force: 8 }, { evade: 80 }],
  [Kind.JADE]: [{ command: 12 }, { hp: 160 }, { intellect: 8 }, { evade: 80 }],
  [Kind.BOOK]: [{ intellect: 12 }, { hp: 160 }, { hit: 80 }, { crit: 80 }],
};
/** One in each colour band. */
const WASH_SHARES = [0.15, 0.3, 0.5, 0.7, 0.9, 1];

export const washingRows = numbered(
  [BLUE, VIOLET, ORANGE, RED].flatMap((color) =>
    GENERAL_KINDS.map((kind) => {
      // The four pools are told apart by position alone. For a weapon of quality 3, `force` has a
      // top value of 12 * 3 = 36, and the shares give 5, 11, 18, 25, 32 and 36 after rounding.
      const [attr_list, luck_list, high_list, rare_list] = WASH_POOLS[kind].map((highest) =>
        attributes(highest).map(({ key, value }) => ({
          key,
          value: WASH_SHARES.map((share) => Math.round(share * value * color)),
        })),
      );
      // Better pieces cost more to wash: quality 3 takes 2 of the item.
      const cost = { washing_item: WASH.item, item_num: color - 1 };
      return { color, equip_upgrade: kind, ...cost, attr_list, luck_list, high_list, rare_list };
    }),
  ),
);

/** For each level of the gem. */
const GEMS: Partial<Record<number | string, Attribute[]>> = {
  [JewelType.FORCE]: attributes({ force: 12 }),
  [JewelType.INTELLECT]: attributes({ intellect: 12 }),
  [JewelType.COMMAND]: attributes({ command: 12 }),
  [JewelType.LIFE]: attributes({ hp: 150 }),
};

export const stoneRows = Object.fromEntries(
  jewels.map(({ tid, row: { subType, stoneLv } }) => {
    // The next gem is of the same kind and one level higher. When there is none, `next_stone`
    // becomes 0, which marks the top level.
    const next = jewels.find(({ row }) => row.subType === subType && row.stoneLv === stoneLv + 1);
    // The value grows evenly with the level, so a force gem of level 3 gives 36. A kind missing
    // from `GEMS` gets an empty list instead of failing.
    const attr = (GEMS[subType] ?? []).map(({ key, value }) => ({ type: key, val: value * stoneLv }));
    return [tid, { next_stone: next?.tid ?? 0, lvl: stoneLv, compose_num: GEMS_PER_SYNTHESIS, attr }];
  }),
);

/** What the rich player keeps for advancing, some of it grown. */
export const spareCopies = [
  { tid: 154001 },
  { tid: 154001 },
  { tid: 154001, upgrade: 1 },
  { tid: 155002 },
  { tid: 190001, strength: 3 },
  { tid: 190002 },
  { tid: 190005 },
];
