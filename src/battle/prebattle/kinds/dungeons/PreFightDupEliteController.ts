/*
 * Joins the elite dungeon's manager and panel class in the base controller; the sweep and guide
 * rules of this dungeon reach the panel through `DUNGEON_RULES.elite`.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupEliteManager } from './PreFightDupEliteManager';
import { PreFightDupElitePanel } from './PreFightDupElitePanel';

/** Runs the army selection of the elite dungeon. */
export class PreFightDupEliteController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupEliteManager.getInstance(), PreFightDupElitePanel);
  }

  static getInstance(): PreFightDupEliteController {
    return singleton(PreFightDupEliteController);
  }
}
