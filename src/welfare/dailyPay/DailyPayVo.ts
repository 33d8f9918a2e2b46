import type { PropsVo } from '#items/PropsVo';
import { type PayAccAwardSocketVo, PayTierFlag, ReceiveState } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** One tier of the daily pay. */
export class DailyPayVo {
  readonly id: number;
  /** In hundredths. */
  readonly targetMoney: number;
  /** Never `CanReceive`: the day's sum decides that. */
  state: ReceiveState;
  readonly awardList: readonly PropsVo[];

  constructor({ payAccId, targetPay, flag, award }: PayAccAwardSocketVo) {
    this.id = payAccId.value;
    this.targetMoney = targetPay;
    this.state = flag.value === PayTierFlag.CLAIMED ? ReceiveState.HasReceive : ReceiveState.UnReceive;
    this.awardList = AwardUtil.fromMessage(award);
  }
}
