/*
 * Joins the one shared manager for an emergency's army to its panel class and leaves the course of
 * the selection to the base controller, without overriding a step.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightSuddenManager } from './PreFightSuddenManager';
import { PreFightSuddenPanel } from './PreFightSuddenPanel';

/** Runs the army selection for a stage of an emergency. */
export class PreFightSuddenController extends PrepFightBaseController {
  constructor() {
    super(PreFightSuddenManager.getInstance(), PreFightSuddenPanel);
  }

  static getInstance(): PreFightSuddenController {
    return singleton(PreFightSuddenController);
  }
}
