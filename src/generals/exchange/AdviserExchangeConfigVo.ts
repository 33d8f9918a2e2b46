import { raw } from '#core/config/raw';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { AdviserExchangeManager } from './AdviserExchangeManager';

export const ExchangeState = { READY: 1, ITEM_SHORT: 2, LIMIT_REACHED: 3 } as const;

const readRow = raw.record({ cost: raw.list(raw.list(raw.number)), limit: raw.number });

/** One general that can be had for items. */
export class AdviserExchangeConfigVo {
  readonly limitTimes: number;
  private readonly cost: readonly (readonly number[])[];

  constructor(
    /** The general's template. */
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.cost = row.cost;
    this.limitTimes = row.limit;
  }

  /** The price. Made when it is asked for, since the items' table may be decoded after this one. */
  get consumeList(): PropsVo[] {
    return this.cost.map(([tid, num]) => new PropsVo().setAwardPackgeData({ tid, num }));
  }

  /** An `ExchangeState`. */
  get isCanExchange(): number {
    if (AdviserExchangeManager.getInstance().getHadTimesByTid(this.tid) >= this.limitTimes)
      return ExchangeState.LIMIT_REACHED;
    const isShort = this.cost.some(([tid, count]) => BagManager.getInstance().getPropsCountByTid(tid) < count);
    return isShort ? ExchangeState.ITEM_SHORT : ExchangeState.READY;
  }
}
