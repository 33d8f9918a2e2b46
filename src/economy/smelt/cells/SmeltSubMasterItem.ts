/*
 * Fills the shared roster cell with a sub-general's head and name; here the suffix is the level
 * itself, so level 1 already shows +1 and level 0 shows none.
 */
import { HeadMode } from '#generals/shared/MasterHeadGrid';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { SmeltRosterCellBase } from './SmeltRosterCellBase';

/** A sub-general on his smelting page. */
export class SmeltSubMasterItem extends SmeltRosterCellBase<SubMasterVo, SubMasterGrid> {
  protected override get shownName(): string {
    const { name, level } = this.data;
    return level > 0 ? `${name}+${level}` : name;
  }

  protected createHead(): SubMasterGrid {
    return new SubMasterGrid();
  }

  /**
   * Unlike a general's head, this one gets no colour level.
   */
  protected drawHead(): void {
    this.head.show(this.data.tid, HeadMode.KIND, false);
  }
}
