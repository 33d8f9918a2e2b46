import { EventName } from '#core/app/EventName';
import type { PrepFightOpening } from '#core/app/events/battle';
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDnfArmyManager } from './PreFightDnfArmyManager';

/** Starts the fight against an army tile at once, with the dungeon's own team. */
export class PreFightDnfArmyController extends PrepFightBaseController {
  constructor() {
    super(PreFightDnfArmyManager.getInstance());
  }

  static getInstance(): PreFightDnfArmyController {
    return singleton(PreFightDnfArmyController);
  }

  protected override openPrepFightPanel({ battleType, cityId = 0, masterIdList = [] }: PrepFightOpening): void {
    this.gMgr.currCity = cityId;
    // As any confirmed army, so that the way back from the battle is known.
    this.dispatcher.emit(EventName.PREP_FIGHT_SELECT_OVER, { cityId, battleType, masterIdList });
  }
}
