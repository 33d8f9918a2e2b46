/*
 * Holds what gift items contain, under the numbers that supplies.ts puts into their effects.
 */
import { awards } from '../awards';
import type { GiftRow } from './rows';

const oneOf = (...tids: number[]) => ({ rand_award: tids.map((item_id) => ({ item_id, num: 1 })) });

/**
 * Each `oneOf` is a draw of its own: gift 3 yields 156001 or 160003, and besides it 170002 or
 * 180002.
 */
export const giftRows: Record<number, GiftRow> = {
  1: { fix_award: awards([100002, 20_000], [100003, 5000], [110001, 10]), rand_list: [] },
  2: { fix_award: awards([100002, 5000]), rand_list: [oneOf(120102, 120202, 120302, 120402)] },
  3: { fix_award: [], rand_list: [oneOf(156001, 160003), oneOf(170002, 180002)] },
};

/** The award packages of the choose-one gifts. */
export const choices = {
  7001: { awardList: awards([120103, 1], [120203, 1], [120303, 1], [120403, 1]) },
  7002: { awardList: awards([155002, 1], [155003, 1]) },
};
