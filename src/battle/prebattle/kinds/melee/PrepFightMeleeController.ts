/*
 * Joins the melee's manager to its panel and adds one step to the opening: the selection is filled
 * with the generals who are in the melee at that moment.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightMeleeManager } from './PrepFightMeleeManager';
import { PrepFightMeleePanel } from './PrepFightMeleePanel';

/** Runs the selection of the melee team. */
export class PrepFightMeleeController extends PrepFightBaseController<PrepFightMeleeManager> {
  constructor() {
    super(PrepFightMeleeManager.getInstance(), PrepFightMeleePanel);
  }

  static getInstance(): PrepFightMeleeController {
    return singleton(PrepFightMeleeController);
  }

  protected override openPanel(): void {
    super.openPanel();
    // Runs at each opening, so a selection left from the last time does not stand in for the
    // current team.
    this.gMgr.parseBattleDefualMaster();
  }
}
