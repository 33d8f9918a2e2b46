import type { Amount } from '../../game/inventory';
import { emblem } from '../art/painters';
import { awards, GOLD, SILVER } from '../awards';
import type { Entry } from '../items/rows';

/** What the wheels of the journeys take for a draw. */
export const WHEEL_ITEM = 136031;
export const RICH_WHEEL_ITEMS = 25;

export const wheelItem: Entry = [WHEEL_ITEM, '遊歷令', 4, emblem('token', 'jade'), '在遊歷天下的幸運轉盤上轉動一次。'];

/** Ten draws are cheaper than ten times one. A refresh costs gold. */
export const WHEEL_COSTS = { tenDraws: 9, refresh: 50 };

/** A refresh brings the other set. The first prize is the large one. */
const SETS = [
  awards([133013, 5], [110002, 5], [130004, 10], [GOLD, 50], [133007, 2], [SILVER, 20_000], [131001, 1], [110001, 10]),
  awards([200102, 1], [130001, 10], [SILVER, 50_000], [136013, 2], [GOLD, 30], [131005, 5], [110002, 10], [130007, 5]),
];

/** The prizes on a copy's wheel, by their numbers. The silver tells the copies apart. */
export const wheelPrizes = (refreshes: number, copy: number): Amount[] =>
  SETS[refreshes % SETS.length].map(({ tid, num }) => ({ tid, num: tid === SILVER ? num + copy : num }));

interface Good {
  id: number;
  itemTid: number;
  itemNum: number;
  /** In the score of the wheel. */
  price: number;
  sort: number;
  /** The tag: 1, 2, or 0 for none. */
  state: number;
  /** 0: without end. */
  buyLimit: number;
}

const good = (id: number, itemTid: number, itemNum: number, price: number, buyLimit = 0, state = 0): Good => ({
  id,
  itemTid,
  itemNum,
  price,
  sort: id,
  state,
  buyLimit,
});

/** The score that the sample starts with. */
export const WHEEL_SCORE_AT_START = 60;

/** What each score shop sells. */
export const SCORE_GOODS: readonly Good[] = [
  good(1, 133013, 1, 80, 3, 1),
  good(2, 110002, 10, 10),
  good(3, 130004, 10, 20),
  good(4, 131001, 1, 50, 1, 2),
  good(5, 133007, 2, 60, 5),
  good(6, 200101, 1, 150, 2),
  good(7, 136014, 2, 400, 1, 1),
];
