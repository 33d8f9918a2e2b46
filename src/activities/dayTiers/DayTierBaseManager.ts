import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Emitter } from '#engine';
import type { M_PAY_DAY_ACC_INFO } from '#protocol';
import type { HubFlagManagerBase } from '../HubFlagManagerBase';
import { TierListManager } from '../tiers/TierListManager';
import type { DayTierRow } from './DayTierRow';
import { TotalDayPayVo } from './TotalDayPayVo';

/** The days on which the player has recharged, and their tiers. */
export class DayTierBaseManager extends TierListManager<TotalDayPayVo> {
  declare readonly copy: DayTierRow & { hub(): HubFlagManagerBase };
  continueDay = 0;

  /** The events travel on the bus or on the hub's manager. */
  override get channel(): Emitter {
    return this.copy.isOnBus ? GameDispatcher.getInstance() : this.copy.hub();
  }

  updatePanelData({ continueDay, endTime, infoList }: M_PAY_DAY_ACC_INFO): void {
    this.continueDay = continueDay.value;
    this.endTime = endTime;
    this.tiers = infoList.map((info) => new TotalDayPayVo(info)).sort((a, b) => a.targetDay - b.targetDay);
    this.tellNewState();
  }

  /** The server has granted a tier, and marks it with the next info message. */
  recBackAward(): void {
    this.channel.emit(this.copy.events.award);
    this.checkBubble();
  }
}
