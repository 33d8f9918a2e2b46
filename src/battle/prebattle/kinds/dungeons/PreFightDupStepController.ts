/*
 * Joins the step dungeon's manager and panel class in the base controller; its sweep and guide
 * rules reach the panel through `DUNGEON_RULES.step`.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupStepManager } from './PreFightDupStepManager';
import { PreFightDupStepPanel } from './PreFightDupStepPanel';

/** Runs the army selection of the step dungeon. */
export class PreFightDupStepController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupStepManager.getInstance(), PreFightDupStepPanel);
  }

  static getInstance(): PreFightDupStepController {
    return singleton(PreFightDupStepController);
  }
}
