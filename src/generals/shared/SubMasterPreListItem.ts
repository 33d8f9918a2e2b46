/*
 * Fills a roster cell with a sub-general's head, drawn from the cell's data, and answers whether
 * it carries a red dot.
 */
import { SubMasterFlagManager } from '#subgenerals/equipment/SubMasterFlagManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { HeadMode } from './MasterHeadGrid';
import { RosterCellBase } from './RosterCellBase';

/** One sub-general, of any player, in a list. */
export class SubMasterPreListItem extends RosterCellBase<SubMasterVo> {
  private head: SubMasterGrid;

  protected override configUI(): void {
    super.configUI();
    // Index 1 puts the head directly over the lowest child and under those that follow.
    this.head = this.addChildAt(new SubMasterGrid().set({ x: 10, y: 5 }), 1);
  }

  protected override drawHead(): void {
    this.head.show(this.data.tid, HeadMode.KIND, false);
  }

  protected override hasDot(): boolean {
    // The flag is looked up only for the player's own, so another player's entry never gets a dot.
    return this.data.isMySelf && Boolean(SubMasterFlagManager.getInstance().getFlagValue(this.data.id));
  }
}
