import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightSevenBossManager } from './PreFightSevenBossManager';
import { PrepFightSevenBossPanel } from './PrepFightSevenBossPanel';

/** Runs the army selection for a boss of the seven days. */
export class PreFightSevenBossController extends PrepFightBaseController {
  constructor() {
    super(PreFightSevenBossManager.getInstance(), PrepFightSevenBossPanel);
  }

  static getInstance(): PreFightSevenBossController {
    return singleton(PreFightSevenBossController);
  }
}
