import type { ReplyMessage } from '#core/codec/index';
import { ReceiveState } from '#protocol';
import type { HubFlagManagerBase } from '../HubFlagManagerBase';
import { TierListManager } from './TierListManager';
import type { TierRow } from './TierRow';
import type { TotalPayVo } from './TotalPayVo';

/** A sum of recharge or spending, and the tiers that it has reached. */
export class TierBaseManager extends TierListManager<TotalPayVo> {
  declare readonly copy: TierRow & { hub?(): HubFlagManagerBase };
  /** In hundredths; spending in gold. */
  sum = 0;

  updatePanelData(message: ReplyMessage): void {
    const { endTime, sum, tiers } = this.copy.read(message);
    this.endTime = endTime;
    this.sum = sum;
    this.tiers = tiers.sort((a, b) => a.targetMoney - b.targetMoney);
    this.tellNewState();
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

  /** The tier's state, and `CanReceive` where the sum has reached it. */
  override stateOf({ state, targetMoney }: TotalPayVo): ReceiveState {
    return state === ReceiveState.UnReceive && this.sum >= targetMoney ? ReceiveState.CanReceive : state;
  }
}
