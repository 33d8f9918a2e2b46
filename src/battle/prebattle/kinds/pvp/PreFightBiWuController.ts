import { singleton } from '#core/lib/singleton';
import { BiWuManager } from '#pvp/biwu/BiWuManager';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightBiWuManager } from './PreFightBiWuManager';
import { PreFightBiWuPanel } from './PreFightBiWuPanel';

/** Runs the selection of the contest's team, and hands it to the fight at hand. */
export class PreFightBiWuController extends PrepFightBaseController {
  constructor() {
    super(PreFightBiWuManager.getInstance(), PreFightBiWuPanel);
  }

  static getInstance(): PreFightBiWuController {
    return singleton(PreFightBiWuController);
  }

  /** The contest's map has put the team there. */
  protected override onReqDefualMaster(): void {}

  protected override onSendToFight(): void {
    BiWuManager.getInstance().fightVo.updateSelMaster();
    this.gMgr.emit(PreFightBiWuManager.SELECT_MASTER_FINISH);
  }
}
