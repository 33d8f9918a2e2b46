/*
 * Joins the crusade's manager and panel class in the base controller and adds no behaviour; the
 * food cost of a stage is worked out in the manager.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupCruSadeManager } from './PreFightDupCruSadeManager';
import { PreFightDupCruSadePanel } from './PreFightDupCruSadePanel';

/** Runs the army selection of the crusade. */
export class PreFightDupCruSadeController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupCruSadeManager.getInstance(), PreFightDupCruSadePanel);
  }

  static getInstance(): PreFightDupCruSadeController {
    return singleton(PreFightDupCruSadeController);
  }
}
