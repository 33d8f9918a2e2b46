/*
 * Works out the VIP table and its gift packages from a list of thresholds and a list of powers. A
 * level is the position of its threshold plus one, and prices, powers and package ids all follow
 * from it. The rows refer to the gifts by id, and both are built from the same levels.
 */
import { VipConst } from '#protocol';
import type { Amount } from '../../../game/inventory';

/** Language ids. */
export const VIP_HINTS = { hadGift: 212, levelTooLow: 125101 };

/**
 * Has to rise. A further entry adds a level with its row and both its gifts.
 */
const THRESHOLDS = [
  60, 300, 1000, 2000, 5000, 9000, 14_000, 19_000, 24_000, 30_000, 36_000, 42_000, 60_000, 100_000, 200_000,
];
/** Award packages: the level is added. */
const FREE_GIFTS = 25_100;
/**
 * Lies 20 above the free gifts, so the two ranges stay apart for up to 20 levels.
 */
const COST_GIFTS = 25_120;

/** Key, the level from which it counts, the levels that each further step takes, and what it adds to. */
const POWERS: [key: number, from: number, every: number, words: string][] = [
  [VipConst.KEY_STORE_SOUL, 1, 1, '將魂商店每日刷新'],
  [VipConst.KEY_DUP_MONEY, 1, 3, '銀兩副本每日重置'],
  [VipConst.KEY_DUP_EXP, 1, 2, '經驗副本每日購買'],
  [VipConst.KEY_DUP_STEP, 2, 2, '進階副本每日購買'],
  [VipConst.KEY_STORE_HORSE, 2, 1, '坐騎商店每日刷新'],
  [VipConst.KEY_DUP_DAN, 3, 3, '丹藥副本每日購買'],
  [VipConst.KEY_DUP_GENERAL_NUM, 3, 2, '名將副本每日購買'],
  [VipConst.KEY_STORE_TUPO, 4, 1, '突破商店每日刷新'],
  [VipConst.KEY_DUP_CRUSADE_NUM, 4, 3, '討伐每日購買'],
  [VipConst.KEY_DUP_XIULIAN_NUM, 5, 3, '修煉副本每日購買'],
  [VipConst.KEY_STORE_SUB_MASTER, 5, 1, '副將商店每日刷新'],
  [VipConst.KEY_DUP_BAOJIA, 6, 3, '寶甲副本每日購買'],
];

const levels = THRESHOLDS.map((_, index) => index + 1);
const gold = (words: string | number) => `<font color="#EDAC00">${words}</font>`;

function rowOf(level: number) {
  const exp = THRESHOLDS[level - 1];
  // The filter has to come first: below its starting level a power would work out at 0 or less. At
  // level 7, a power from level 1 with a step of 3 gives 1 + 6 / 3 = 3.
  const powers = POWERS.filter(([, from]) => from <= level).map(([key, from, every, words]) => ({
    key,
    value: 1 + Math.floor((level - from) / every),
    words,
  }));
  const lines = powers.map(({ value, words }) => `${words}次數${gold(`+${value}`)}`);
  // The final price is 88 at level 1, against a `cost_price` of 600, and 2888 at level 15, against
  // 9000.
  return {
    exp,
    free_gift: FREE_GIFTS + level,
    free_price: 100 * level,
    cost_gift: COST_GIFTS + level,
    cost_price: 600 * level,
    final_price: 200 * level - 112,
    des: [`累計儲值${gold(exp)}元寶即可達到`, ...lines].join('\n'),
    power: powers.map(({ key, value }) => ({ key, value })),
  };
}

export const vipRows: Record<number, ReturnType<typeof rowOf>> = Object.fromEntries(
  levels.map((level) => [level, rowOf(level)]),
);

/** Higher levels get more kinds, and more of each. */
const gift = (level: number, kinds: number, ...goods: [tid: number, each: number][]): { awardList: Amount[] } => ({
  awardList: goods.slice(0, kinds).map(([tid, each]) => ({ tid, num: each * level })),
});

/**
 * The number of kinds is capped by the goods listed. At level 4 the free gift has two kinds,
 * 80,000 and 12 pieces, and the other one already has all three.
 */
export const vipGifts = Object.fromEntries(
  levels.flatMap((level) => [
    [FREE_GIFTS + level, gift(level, Math.ceil(level / 3), [100002, 20_000], [110002, 3], [130001, 10])],
    [COST_GIFTS + level, gift(level, 2 + Math.floor(level / 4), [133007, 2], [131001, 10], [110003, 2])],
  ]),
);
