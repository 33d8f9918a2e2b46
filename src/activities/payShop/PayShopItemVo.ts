import type { PayShopItemSocketVo } from '#protocol';

/** One good of a pay shop. */
export class PayShopItemVo {
  id = 0;
  /** The item, and how many of it one purchase gives. */
  tid = 0;
  num = 0;
  /** 0: there is no limit, and `buy` tells nothing. */
  limit = 0;
  /** In the shop's score. */
  cost = 0;
  /** The tag: 1, 2, or any other for none. */
  state = 0;
  /** The purchases left. */
  buy = 0;

  get isSoldOut(): boolean {
    return this.limit !== 0 && this.buy <= 0;
  }

  parseData({ id, tid, num, limit, cost, state, buy }: PayShopItemSocketVo): this {
    return Object.assign(this, {
      id: id.value,
      tid,
      num,
      limit,
      cost: cost.unsigned,
      state: state.value,
      buy: buy.value,
    });
  }
}
