import { SysParamManager } from '#core/role/SysParamManager';
import { RankedActBaseManager } from '../RankedActBaseManager';
import type { RankedRow } from '../RankedRow';

/** The state of one activity of the material dungeons. */
export class HallActBaseManager extends RankedActBaseManager {
  declare readonly copy: RankedRow & { moreFights: number };

  /** How many more fights of each material dungeon may be bought; 0 while the activity is closed. */
  get dupAddCount(): number {
    return this.isOpen ? SysParamManager.numberOf(this.copy.moreFights) : 0;
  }
}
