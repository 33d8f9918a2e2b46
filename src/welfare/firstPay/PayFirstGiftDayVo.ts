import type { PropsVo } from '#items/PropsVo';
import type { DoubleFirstPayInfoSocketVo } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** One day of an offer of the double first-pay gift. */
export class PayFirstGiftDayVo {
  /** Counts from 1. */
  readonly day: number;
  readonly awardId: number;
  /** A `FirstPayState`. */
  readonly state: number;
  readonly awardList: readonly PropsVo[];

  constructor({ dayIndex, awardId, state, award }: DoubleFirstPayInfoSocketVo) {
    this.day = dayIndex.value;
    this.awardId = awardId.value;
    this.state = state.value;
    this.awardList = AwardUtil.fromMessage(award);
  }
}
