import { CellPools } from '#ui/widgets/cell/CellPools';
import { MasterManager } from '../data/MasterManager';
import { GeneralHeadGridBase, HeadMode } from './GeneralHeadGridBase';

export { HeadMode };

/** The head of a template or of one of the player's generals. */
export class MasterHeadGrid extends GeneralHeadGridBase {
  static getMasterHeadGrid(): MasterHeadGrid {
    return CellPools.of(MasterHeadGrid).take();
  }

  /** The first two modes take a template id, the others the id of an owned general. An unknown one leaves it empty. */
  show(idOrTid: number, mode: number = HeadMode.PLAIN, showName = true, showColorLvl = false): void {
    this.draw(idOrTid, MasterManager.getInstance().getMasterVoById(idOrTid), mode, showName, showColorLvl);
  }
}
