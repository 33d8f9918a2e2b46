import type { MasterVo } from '../data/MasterVo';
import { GeneralHeadGridBase, HeadMode } from './GeneralHeadGridBase';

/** The head of a general who is not the player's: a defender, a dungeon's monster. */
export class MonsterHeadGrid extends GeneralHeadGridBase {
  show(general: MasterVo, mode: number = HeadMode.PLAIN, showName = true, showColorLvl = false): void {
    this.draw(general.tid, general, mode, showName, showColorLvl);
  }
}
