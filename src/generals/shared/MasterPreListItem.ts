/*
 * Fills a roster cell with the head of a general, drawn from its template id and then given the
 * quality step of the record itself.
 */
import type { MasterVo } from '../data/MasterVo';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { HeadMode, MasterHeadGrid } from './MasterHeadGrid';
import { RosterCellBase } from './RosterCellBase';

/** One general, of any player, in a list. */
export class MasterPreListItem extends RosterCellBase<MasterVo> {
  private head: MasterHeadGrid;

  protected override configUI(): void {
    super.configUI();
    // Index 1 is just above the ground, which super.configUI adds first, and below the selection
    // frame.
    this.head = this.addChildAt(new MasterHeadGrid().set({ x: 10, y: 4 }), 1);
  }

  protected override drawHead(): void {
    this.head.show(this.data.tid, HeadMode.KIND, false);
    this.head.showColorLvl(this.data);
  }

  protected override hasDot(): boolean {
    // Flags are looked up by id alone, and another player's general may share an id with one of
    // ours, so ownership is tested first.
    return this.data.isMySelf && Boolean(MasterFlagManager.getInstance().getFlagValue(this.data.id));
  }
}
