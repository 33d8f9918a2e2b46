import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import type { NationalExchangeInfoSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** What limits an exchange. */
export const NationalExchangeLimit = { NotLimit: 0, DailyLimit: 1, ActivityLimit: 2 } as const;
export type NationalExchangeLimit = (typeof NationalExchangeLimit)[keyof typeof NationalExchangeLimit];

const { NotLimit, DailyLimit, ActivityLimit } = NationalExchangeLimit;
const UNLIMITED = -1;

/** An exchange of items from the bag for an award. */
export class NationalExchangeVo {
  readonly id: number;
  /** The first is the one that is shown. */
  readonly awardList: readonly PropsVo[];
  readonly consumeList: readonly PropsVo[];
  /** An exchange with any other pair of limits has no kind, and is never possible. */
  readonly exchangeState: NationalExchangeLimit | undefined;
  readonly curTimes: number | undefined;
  readonly maxTimes: number | undefined;

  constructor(info: NationalExchangeInfoSocketVo) {
    const [dayLimit, totalLimit] = [info.dayLimit.value, info.totalLimit.value];
    this.id = info.id.value;
    this.awardList = AwardUtil.fromMessage(info.awards);
    // One that the item table lacks must not come for free.
    this.consumeList = PropsVo.fromAwards(info.consumeList);
    this.exchangeState = limitKind(dayLimit, totalLimit);
    const times = {
      [NotLimit]: [UNLIMITED, UNLIMITED],
      [DailyLimit]: [info.dayHadExchange.value, dayLimit],
      [ActivityLimit]: [info.totalHadExchange.value, totalLimit],
    };
    [this.curTimes, this.maxTimes] = this.exchangeState === undefined ? [] : times[this.exchangeState];
  }

  get isWithinLimit(): boolean {
    const { exchangeState, curTimes, maxTimes } = this;
    if (exchangeState === NotLimit) return true;
    return curTimes !== undefined && maxTimes !== undefined && curTimes < maxTimes;
  }

  /** Whether the bag has all that it takes. */
  checkProps(): boolean {
    return this.consumeList.every(({ tid, count }) => BagManager.getInstance().getPropsCountByTid(tid) >= count);
  }

  checkIsCanExchange(): boolean {
    return this.isWithinLimit && this.checkProps();
  }
}

function limitKind(dayLimit: number, totalLimit: number): NationalExchangeLimit | undefined {
  if (dayLimit === UNLIMITED && totalLimit === UNLIMITED) return NotLimit;
  if (dayLimit !== 0 && totalLimit === 0) return DailyLimit;
  if (dayLimit === 0 && totalLimit !== 0) return ActivityLimit;
  return undefined;
}
