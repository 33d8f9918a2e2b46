import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { closeSubPanels } from '#modes/shared/closeSubPanels';
import { OutingState } from '#protocol';
import { GoCityConst } from '../GoCityConst';
import { OutingGuide } from '../outing/OutingGuide';
import { TravelManager } from '../TravelManager';
import { TravelPanel } from './TravelPanel';

const bus = () => GameDispatcher.getInstance();

/** Leads a new player through a first journey, up to its awards. */
export class TravelGuide extends OutingGuide {
  constructor() {
    super(
      {
        functionId: FunctionOpenConst.FUNOPEN_TRAVEL,
        entryType: GoCityConst.TYPE_TRAVEL,
        story: 46,
        opener: EventName.OPEN_TRAVEL_PANEL,
        firstSlot: EventName.GUIDE_FIRST_MASTER_GRID,
      },
      TravelManager.getInstance(),
      () => singleton(TravelPanel),
    );
  }

  /** The panel that the start button opens points at its own button. */
  protected override onChosen(): void {
    this.when(this.manager, TravelManager.REQ_GO_TRAVEL, this.onDeparture);
    bus().emit(EventName.GUIDE_TAP_START);
  }

  /** There is nothing to point at until the journey is over. */
  private onDeparture(): void {
    this.closeMask();
    this.when(this.manager, TravelManager.CHANGE_STATE, this.onState);
  }

  private onState(): void {
    if (this.manager.state !== OutingState.FINISHED) {
      this.when(this.manager, TravelManager.CHANGE_STATE, this.onState);
      return;
    }
    closeSubPanels();
    this.when(this.manager, TravelManager.UPDATE_PRE_AWARD_DATA, () => {
      this.when(this.manager, TravelManager.REQ_GET_AWARD, this.finish);
      bus().emit(EventName.GUIDE_GET_AWARD);
    });
    bus().emit(EventName.GUIDE_TAP_AWARD);
  }
}
