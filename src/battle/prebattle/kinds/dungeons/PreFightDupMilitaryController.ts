/*
 * Joins the military dungeon's manager and panel class in the base controller; that panel
 * overrides nothing, so the selection behaves just as the base panel defines it.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupMilitaryManager } from './PreFightDupMilitaryManager';
import { PreFightDupMilitaryPanel } from './PreFightDupMilitaryPanel';

/** Runs the army selection of the military dungeon. */
export class PreFightDupMilitaryController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupMilitaryManager.getInstance(), PreFightDupMilitaryPanel);
  }

  static getInstance(): PreFightDupMilitaryController {
    return singleton(PreFightDupMilitaryController);
  }
}
