/**
 * Builds the table of palace levels from a list of player levels, together with a few numeric
 * parameters; cost and award rise with the level while a search gets shorter.
 */
const SILVER = 100002;
const FOOD = 100003;

export interface PalaceRow {
  /** What it takes to reach this level: the player's level, and silver. */
  need_lv: number;
  cost: number;
  /** In seconds. */
  search_time: number;
  award: { tid: number; num: number }[];
}

export const palaceRows: Record<number, PalaceRow> = Object.fromEntries(
  [1, 10, 20, 30, 40, 50, 70, 90].map((need_lv, index) => {
    const level = index + 1;
    const award = [
      { tid: SILVER, num: 400 * level },
      { tid: FOOD, num: 100 * level },
    ];
    // Level 8 costs 20,000 * 49 = 980,000 and searches for 1500 seconds; a thirteenth level would
    // reach zero.
    return [level, { need_lv, cost: 20_000 * index ** 2, search_time: 3600 - 300 * index, award }];
  }),
);

export const SEARCH_LIMIT = 5;

export const playerParams = {
  1154: { num: SEARCH_LIMIT },
  5261: { num: 15 },
  5262: { num: 120 },
  5263: { num: 300 },
};
