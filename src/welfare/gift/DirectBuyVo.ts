import { GameManager } from '#core/app/GameManager';
import type { PropsVo } from '#items/PropsVo';
import { type DirectGiftDataSocketVo, ReceiveState } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** One gift that is on sale for a limited time. */
export class DirectBuyVo {
  readonly id: number;
  /** On sale, bought, or claimed. */
  state: ReceiveState;
  /** In server seconds. */
  readonly endTime: number;
  readonly awardList: readonly PropsVo[];

  constructor({ showLv, state, endTime, awardList }: DirectGiftDataSocketVo) {
    this.id = showLv.value;
    this.state = Object.values(ReceiveState).find((known) => known === state.value) ?? ReceiveState.UnReceive;
    this.endTime = endTime;
    this.awardList = AwardUtil.fromMessage(awardList);
  }

  /** False while the server's clock is not known. */
  get isLive(): boolean {
    return this.endTime > GameManager.getInstance().clientTime;
  }

  get canClaim(): boolean {
    return this.isLive && this.state === ReceiveState.CanReceive;
  }
}
