/*
 * Joins the shared selection flow to the journey's manager and panel, and passes the confirmed
 * team on to the journey's feature.
 */
import { singleton } from '#core/lib/singleton';
import { TravelManager } from '#modes/gocity/TravelManager';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightTravelManager } from './PreFightTravelManager';
import { PreFightTravelPanel } from './PreFightTravelPanel';

/** Runs the selection of the generals for a journey. */
export class PreFightTravelController extends PrepFightBaseController {
  constructor() {
    super(PreFightTravelManager.getInstance(), PreFightTravelPanel);
  }

  static getInstance(): PreFightTravelController {
    return singleton(PreFightTravelController);
  }

  protected override onSendToFight(): void {
    // The list goes straight into the call, so unlike the retreat this needs no event and no
    // listener.
    TravelManager.getInstance().selectGeneralListFinish(this.gMgr.getSeletedList());
  }
}
