/*
 * Fills the shared roster cell with a general's head and name; the step level is added to the name
 * when above 0, so step 3 ends in +3.
 */
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { SmeltRosterCellBase } from './SmeltRosterCellBase';

/** A general on his smelting page. */
export class SmeltMasterItem extends SmeltRosterCellBase<MasterVo, MasterHeadGrid> {
  protected override get shownName(): string {
    const { name, stepLvl } = this.data;
    return stepLvl > 0 ? `${name}+${stepLvl}` : name;
  }

  protected createHead(): MasterHeadGrid {
    return new MasterHeadGrid();
  }

  /**
   * The picture needs only the `tid`, but the colour level is read from the entry itself.
   */
  protected drawHead(): void {
    this.head.show(this.data.tid, HeadMode.KIND, false);
    this.head.showColorLvl(this.data);
  }
}
