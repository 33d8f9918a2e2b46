/*
 * Joins the general dungeon's manager and panel class in the base controller and adds no
 * behaviour; the manager contributes just the battle type to the shared selection.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupGeneralManager } from './PreFightDupGeneralManager';
import { PreFightDupGeneralPanel } from './PreFightDupGeneralPanel';

/** Runs the army selection of the general dungeon. */
export class PreFightDupGeneralController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupGeneralManager.getInstance(), PreFightDupGeneralPanel);
  }

  static getInstance(): PreFightDupGeneralController {
    return singleton(PreFightDupGeneralController);
  }
}
