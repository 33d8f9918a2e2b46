import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { dupGuides } from '../guides/dupGuides';
import { type StarSlots, StarWinViewBase } from '../stageParts/StarWinViewBase';

const SLOTS: StarSlots = { x: 500, places: [0, -12, 0].map((y, index) => ({ x: 100 * index, y })) };

/** The win panel of the general dungeon, with three stars. Closing it completes the dungeon's guide. */
export class DupGeneralFightResultView extends StarWinViewBase {
  protected override get slots(): StarSlots {
    return SLOTS;
  }

  protected override deActive(): void {
    super.deActive();
    if (dupGuides.general.runs()) GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
  }
}
