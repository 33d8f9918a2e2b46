import { GiftState } from '#protocol';

const STATE_ORDER: readonly GiftState[] = [GiftState.HAS_BUY, GiftState.UN_BUY, GiftState.HAS_REC];

/** Gifts that are bought for real money and then claimed. `RechargeUtil.buyGift` orders one. */
export class GiftUtil {
  /** Those that wait to be claimed first, the used-up ones last; gifts of one state by rising `keys`, the first above all. */
  static inOrder<G extends { state: GiftState }>(gifts: readonly G[], ...keys: ((gift: G) => number)[]): G[] {
    const ranks = [({ state }: G) => STATE_ORDER.indexOf(state), ...keys];
    return gifts.toSorted((a, b) => ranks.reduce((result, rank) => result || rank(a) - rank(b), 0));
  }
}
