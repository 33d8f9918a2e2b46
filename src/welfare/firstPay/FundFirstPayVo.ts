import type { PropsVo } from '#items/PropsVo';
import { type FirstPayAwardSocketVo, FirstPayState } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** One tier of the tiered first-pay gift. */
export class FundFirstPayVo {
  /** Also its pay target, in whole units of money. */
  readonly id: number;
  readonly generalId: number;
  /** A `FirstPayState`. */
  state: number;
  /** All that the player has paid, in whole units of money. */
  readonly totalPay: number;
  readonly awardList: readonly PropsVo[];

  constructor({ dangwei, generalId, awardState, totalPay, awardList }: FirstPayAwardSocketVo) {
    this.id = dangwei.value;
    this.generalId = generalId;
    this.state = awardState.value;
    this.totalPay = totalPay / 100;
    this.awardList = AwardUtil.fromMessage(awardList);
    this.updateSate();
  }

  /** The server need not mark a tier that is reached. */
  updateSate(): void {
    if (this.state === FirstPayState.UnReach && this.totalPay >= this.id) this.state = FirstPayState.CanRec;
  }
}
