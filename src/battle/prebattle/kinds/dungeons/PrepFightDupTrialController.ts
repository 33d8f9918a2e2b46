/*
 * Joins the one shared manager for the trial dungeon's army to the panel class that shows it. The
 * panel goes to the base controller as a class, not as an instance.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightDupTrialManager } from './PrepFightDupTrialManager';
import { PrepFightDupTrialPanel } from './PrepFightDupTrialPanel';

/** Runs the army selection of the trial dungeon. */
export class PrepFightDupTrialController extends PrepFightBaseController {
  constructor() {
    super(PrepFightDupTrialManager.getInstance(), PrepFightDupTrialPanel);
  }

  static getInstance(): PrepFightDupTrialController {
    return singleton(PrepFightDupTrialController);
  }
}
