import type { PropsVo } from '#items/PropsVo';
import { PayTierFlag, type PropAwardSocketVo, ReceiveState } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** A tier of a recharge or of spending. */
export class TotalPayVo {
  /** Never `CanReceive`: the sum decides that. */
  state: ReceiveState;
  readonly awardList: readonly PropsVo[];

  constructor(
    readonly id: number,
    /** In the unit of the sum. */
    readonly targetMoney: number,
    flag: number,
    award: readonly PropAwardSocketVo[],
  ) {
    this.state = flag === PayTierFlag.CLAIMED ? ReceiveState.HasReceive : ReceiveState.UnReceive;
    this.awardList = AwardUtil.fromMessage(award);
  }
}
