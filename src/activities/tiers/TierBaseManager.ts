import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { ReplyMessage } from '#core/codec/index';
import { Emitter } from '#engine';
import { ReceiveState } from '#protocol';
import { HubFlagManagerBase } from '../HubFlagManagerBase';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';
import type { TierRow } from './TierRow';
import type { TotalPayVo } from './TotalPayVo';

const LIST_ORDER: readonly ReceiveState[] = [ReceiveState.CanReceive, ReceiveState.UnReceive, ReceiveState.HasReceive];

/** A sum of recharge or spending, and the tiers that it has reached. */
export class TierBaseManager extends Emitter {
  declare readonly copy: TierRow & { hub?(): HubFlagManagerBase };
  /** In server seconds; 0 before the first info message. */
  endTime = 0;
  /** In hundredths; spending in gold. */
  sum = 0;
  /** By rising target. */
  tiers: readonly TotalPayVo[] = [];

  /** Where the copy's events travel. */
  get channel(): Emitter {
    return this.copy.isOnBus ? GameDispatcher.getInstance() : this;
  }

  get isOpen(): boolean {
    return this.remainTime > 0;
  }

  /** In seconds. */
  get remainTime(): number {
    const { activityId } = this.copy;
    if (activityId !== undefined) return OperationActivityBaseManager.getInstance().getRemainTime(activityId);
    // Before the server's time is known, the difference is no number.
    return this.endTime > 0 ? this.endTime - GameManager.getInstance().clientTime || 0 : 0;
  }

  updatePanelData(message: ReplyMessage): void {
    const { endTime, sum, tiers } = this.copy.read(message);
    this.endTime = endTime;
    this.sum = sum;
    this.tiers = tiers.sort((a, b) => a.targetMoney - b.targetMoney);
    this.channel.emit(this.copy.events.update);
    this.checkBubble();
    if (this.copy.checksIcon) this.copy.hub?.().emit(HubFlagManagerBase.CHECK_ICON_SHOW);
  }

  changeSum(sum: number): void {
    if (sum === this.sum) return;
    this.sum = sum;
    this.channel.emit(this.copy.events.update);
  }

  /** The server has granted a tier. */
  recBackAward(id: number): void {
    const tier = this.getDataVoById(id);
    if (tier) tier.state = ReceiveState.HasReceive;
    this.channel.emit(this.copy.events.award, { id });
    this.checkBubble();
  }

  getDataVoById(id: number): TotalPayVo | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  /** The tier's state, and `CanReceive` where the sum has reached it. */
  stateOf({ state, targetMoney }: TotalPayVo): ReceiveState {
    return state === ReceiveState.UnReceive && this.sum >= targetMoney ? ReceiveState.CanReceive : state;
  }

  /** The claimable tiers first and the claimed ones last, each by rising target. */
  getList(): TotalPayVo[] {
    return LIST_ORDER.flatMap((state) => this.tiers.filter((tier) => this.stateOf(tier) === state));
  }

  /** Whether a tier can be claimed. The hub's tab gets its dot. */
  checkBubble(): boolean {
    const hasClaimable = this.tiers.some((tier) => this.stateOf(tier) === ReceiveState.CanReceive);
    const { hub, tab } = this.copy;
    if (hub && tab !== undefined) hub().setFlag(tab, hasClaimable);
    return hasClaimable;
  }
}
