/*
 * Holds one award box from the server's message and derives its state from the card's draw count
 * on each call, so a new count needs no update here.
 */
import type { PropsVo } from '#items/PropsVo';
import { type FamousBoxAwardSocketVo, ReceiveState } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** An award for a number of draws on one card. */
export class FamousPubBoxAwardVo {
  readonly id: number;
  readonly targetDrawCount: number;
  /** 1 once it is claimed. */
  isRec: number;
  readonly awardList: readonly PropsVo[];

  constructor({ id, targetNum, isGet, awardList }: FamousBoxAwardSocketVo) {
    this.id = id;
    this.targetDrawCount = targetNum;
    this.isRec = isGet.value;
    this.awardList = AwardUtil.fromMessage(awardList);
  }

  getState({ hasDrawCount }: { hasDrawCount: number }): ReceiveState {
    // Checked first, because a claimed box still meets its target.
    if (this.isRec === 1) return ReceiveState.HasReceive;
    // With a target of 10, 9 draws give `UnReceive` and 10 give `CanReceive`.
    return hasDrawCount >= this.targetDrawCount ? ReceiveState.CanReceive : ReceiveState.UnReceive;
  }
}
