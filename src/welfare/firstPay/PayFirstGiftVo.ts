import { type DoubleFirstPayInfoSocketVo, FirstPayState } from '#protocol';
import type { PayFirstGiftDayVo } from './PayFirstGiftDayVo';

/** One offer of the double first-pay gift: a pay target and the days on which it pays out. */
export class PayFirstGiftVo {
  /** The offer's id, and its page. */
  readonly type: number;
  /** The offer's current day. */
  readonly cusDay: number;
  /** The target, in hundredths. */
  readonly payNum: number;
  readonly dayList: PayFirstGiftDayVo[] = [];

  constructor({ id, dayNow, targetNum }: DoubleFirstPayInfoSocketVo) {
    this.type = id.value;
    this.cusDay = dayNow.value;
    this.payNum = targetNum;
  }

  /** `HasRec` also while the days after a claimed one are still to come. */
  get state(): FirstPayState {
    if (this.dayList.every(({ state }) => state === FirstPayState.UnReach)) return FirstPayState.UnReach;
    return this.dayList.some(({ state }) => state === FirstPayState.CanRec)
      ? FirstPayState.CanRec
      : FirstPayState.HasRec;
  }

  get isGetAll(): boolean {
    return this.dayList.every(({ state }) => state >= FirstPayState.HasRec);
  }
}
