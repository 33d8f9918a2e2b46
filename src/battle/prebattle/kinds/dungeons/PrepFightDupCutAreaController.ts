/*
 * Joins the cut-area dungeon's manager and panel class in the base controller and adds no
 * behaviour; what a stage costs in food is decided by the manager.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightDupCutAreaManager } from './PrepFightDupCutAreaManager';
import { PrepFightDupCutAreaPanel } from './PrepFightDupCutAreaPanel';

/** Runs the army selection of the cut-area dungeon. */
export class PrepFightDupCutAreaController extends PrepFightBaseController {
  constructor() {
    super(PrepFightDupCutAreaManager.getInstance(), PrepFightDupCutAreaPanel);
  }

  static getInstance(): PrepFightDupCutAreaController {
    return singleton(PrepFightDupCutAreaController);
  }
}
