import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType, Emitter } from '#engine';
import { ReceiveState } from '#protocol';
import { HubFlagManagerBase } from '../HubFlagManagerBase';
import { TimedActivityBaseManager } from '../TimedActivityBaseManager';

/** What is the same in the rows of all activities with tiers. */
export interface TierListRow {
  events: { update: DataEventType };
  /** The events travel on the bus, not on a manager. */
  isOnBus?: boolean;
  /** The listed activity that says whether it runs; without one its own end time does. */
  activityId?: number;
  /** The hub's tab that gets the red dot. */
  tab?: number;
  /** The hub's icon depends on the activity's own end time. */
  checksIcon?: boolean;
}

interface Claimable {
  readonly id: number;
  readonly state: ReceiveState;
}

const LIST_ORDER: readonly ReceiveState[] = [ReceiveState.CanReceive, ReceiveState.UnReceive, ReceiveState.HasReceive];

/** The base of the state of an activity whose tiers are claimed one by one, until it ends. */
export abstract class TierListManager<Tier extends Claimable = Claimable> extends TimedActivityBaseManager {
  declare readonly copy: TierListRow & { hub?(): HubFlagManagerBase };
  /** By rising target. */
  tiers: readonly Tier[] = [];

  /** Where the copy's events travel. */
  get channel(): Emitter {
    return this.copy.isOnBus ? GameDispatcher.getInstance() : this;
  }

  stateOf(tier: Tier): ReceiveState {
    return tier.state;
  }

  getDataVoById(id: number): Tier | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  /** The claimable tiers first and the claimed ones last, each by rising target. */
  getList(): Tier[] {
    return LIST_ORDER.flatMap((state) => this.tiers.filter((tier) => this.stateOf(tier) === state));
  }

  /** Whether a tier can be claimed. The hub's tab gets its dot. */
  checkBubble(): boolean {
    const hasClaimable = this.tiers.some((tier) => this.stateOf(tier) === ReceiveState.CanReceive);
    const { hub, tab } = this.copy;
    if (hub && tab !== undefined) hub().setFlag(tab, hasClaimable);
    return hasClaimable;
  }

  /** Tells of an info message, after its data is stored. */
  protected tellNewState(): void {
    this.channel.emit(this.copy.events.update);
    this.checkBubble();
    if (this.copy.checksIcon) this.copy.hub?.().emit(HubFlagManagerBase.CHECK_ICON_SHOW);
  }
}
