import type { AwardEntry } from '#core/role/AwardPackageVo';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsVo } from '#items/PropsVo';

/** Whether an entry can be exchanged now. */
export const ExchangeState = { LACKS_ITEMS: 0, POSSIBLE: 1, USED_UP: 2 } as const;
export type ExchangeState = (typeof ExchangeState)[keyof typeof ExchangeState];

/** What one exchange takes and gives. Its state is worked out afresh at each read. */
export class DupGeneralActExchangeConfigVo {
  readonly consumeList: readonly PropsVo[];
  readonly awardList: readonly PropsVo[];

  /** @param needItem template and count in turn; a count of 0 names no item */
  constructor(
    readonly id: number,
    /** How often it may be exchanged in all. */
    readonly totalExchangeNum: number,
    needItem: readonly number[],
    awards: readonly AwardEntry[],
    private readonly exchangesMade: (id: number) => number,
  ) {
    this.consumeList = needItem.flatMap((tid, index) => {
      const count = index % 2 === 0 ? (needItem.at(index + 1) ?? 0) : 0;
      return count > 0 ? [new PropsVo(tid, count)] : [];
    });
    this.awardList = awards.map(({ tid, num }) => new PropsVo(tid, num));
  }

  get exchangesLeft(): number {
    return Math.max(this.totalExchangeNum - this.exchangesMade(this.id), 0);
  }

  /** Whether the bag holds what one exchange takes. */
  get canExchange(): boolean {
    return this.timesInBag >= 1;
  }

  get state(): ExchangeState {
    if (this.exchangesLeft === 0) return ExchangeState.USED_UP;
    return this.canExchange ? ExchangeState.POSSIBLE : ExchangeState.LACKS_ITEMS;
  }

  /** How many exchanges one request may ask for. */
  get maxTimes(): number {
    return Math.min(this.exchangesLeft, this.timesInBag, PropsConst.MAX_REQUEST_COUNT);
  }

  /** Without end for an entry that takes nothing. */
  private get timesInBag(): number {
    const bag = BagManager.getInstance();
    return Math.min(...this.consumeList.map(({ tid, count }) => Math.floor(bag.getPropsCountByTid(tid) / count)));
  }
}
