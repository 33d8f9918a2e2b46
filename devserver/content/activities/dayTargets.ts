/*
 * Derives the targets, gifts, pictures and tables of a seven-day event from the day number.
 * Amounts and rewards grow with the day by plain formulas, so changing a factor shifts all seven
 * days. The rows are exported with their ids for other code, while the tables hold the same rows
 * keyed by id, repeated under five table names.
 */
import * as kit from '../art';
import { at, fill, range, tray, UI } from '../art';
import { card, inset, panelTitle, selection, sheet } from '../art/painters';
import { awards, GOLD, SILVER } from '../awards';
import { padlock } from '../dungeons/hubs/scenes';
import type { FeatureContent, Painter, PictureRow } from '../types';

/** What a target counts: the player's level, or the gold that was recharged. */
export const TARGET_TYPE = { LEVEL: 1, RECHARGE: 2 };

/**
 * Days count from 1, so `NUMERALS` and `SHOWCASE` are read at `day - 1` and need seven entries
 * each.
 */
const DAYS = range(7).map((index) => index + 1);
const COPIES = range(5).map((index) => index + 1);
const NUMERALS = '一二三四五六七';
const CODE = { recharge: 301, cityMap: 1101 };
const SHOWCASE = [133007, 110030, 136013, 131001, 130004, 136014, 133013];

/**
 * Gives the four targets of a day, two for level and two for recharge. Their order matters, since
 * `DAY_TARGETS` makes the ids from it: day 3 gets 31 to 34. Reordering them would give known ids
 * another meaning.
 */
function targetsOf(day: number) {
  const common = { day, show_item: SHOWCASE[day - 1], target_id: 0 };
  const growth = { ...common, type: TARGET_TYPE.LEVEL, tab_type: 1, name: '成長目標', ui_code: CODE.cityMap };
  const recharge = { ...common, type: TARGET_TYPE.RECHARGE, tab_type: 2, name: '儲值目標', ui_code: CODE.recharge };
  const level = (amount: number) => ({ ...growth, amount, des: `主公等級達到${amount}級` });
  const gold = (amount: number) => ({ ...recharge, amount, des: `累計儲值${amount}元寶` });
  // Day 1 asks for levels 10 and 14, day 7 for 94 and 98.
  return [
    { ...level(14 * day - 4), day_award: awards([110002, 2 * day], [SILVER, 10_000 * day]) },
    { ...level(14 * day), day_award: awards([133007, day], [130004, 5 * day]) },
    { ...gold(60 * day), day_award: awards([SHOWCASE[day - 1], 2], [SILVER, 20_000 * day]) },
    { ...gold(300 * day), day_award: awards([136013, day], [131001, day], [GOLD, 20 * day]) },
  ];
}

/** Every copy has the same. */
export const DAY_TARGETS = DAYS.flatMap((day) =>
  targetsOf(day).map((target, index) => ({ id: 10 * day + index + 1, ...target })),
);

/**
 * One gift a day, at a fifth of its former price: day 3 has `vip` 2, 900 before and 180 now.
 */
export const DAY_GIFTS = DAYS.map((day) => ({
  id: day,
  day,
  name: '當日禮包',
  des: `第${NUMERALS[day - 1]}日超值禮包`,
  vip: day - 1,
  past_value: 300 * day,
  now_value: 60 * day,
  day_award: awards([SHOWCASE[day - 1], 5], [110002, 5 * day], [SILVER, 50_000 * day]),
}));

/**
 * Moves the id out of the row into the key, so `{ id: 11, day: 1 }` becomes `11: { day: 1 }`.
 */
const byId = <T extends { id: number }>(rows: readonly T[]) =>
  Object.fromEntries(rows.map(({ id, ...row }) => [id, row]));

const CELL = 84;

/**
 * Takes the day first and returns the painter, which gets its size later from the sheet entry.
 */
const dayPlate =
  (day: number): Painter =>
  (w, h) =>
    at(2, 1.5, kit.plate(w - 4, h - 5, `第${NUMERALS[day - 1]}天`, { material: 'vermilion', size: 17 }));

export const dayTargets: FeatureContent = {
  pictures: [
    panelTitle('dayTarget', '開服目標'),
    ...sheet('sevenTarget_1', [
      ['bg', 110, 130, card('umber')],
      ...DAYS.map((day): PictureRow => [String(day), 96, 28, dayPlate(day)]),
      ['select', 110, 130, inset(1, selection)],
      [
        'mask',
        CELL,
        CELL,
        (w, h) => fill(tray(2, 2, w - 4, h - 4, 6), UI.ink) + at(w / 2 - 16, h / 2 - 18, padlock(32, 36)),
      ],
    ]),
  ],
  tables: Object.fromEntries(
    COPIES.flatMap((copy) => [
      [`seven_target_${copy}`, byId(DAY_TARGETS)],
      [`seven_target_gift_${copy}`, byId(DAY_GIFTS)],
    ]),
  ),
};
