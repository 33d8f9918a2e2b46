/*
 * Shows a row of general heads, rebuilt from scratch at each `show`. Owned generals are drawn by
 * their own id with stars, the others by template in grey.
 */
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MasterManager } from '../data/MasterManager';
import { HeadMode, MasterHeadGrid } from '../shared/MasterHeadGrid';

/** The heads of a fetter's generals side by side; those whom the player lacks are grey. */
export class FetterHeadRow extends Box {
  static readonly STEP = 115;

  private readonly heads: MasterHeadGrid[] = [];

  show(tids: readonly number[], showNames = true): void {
    this.clear();
    for (const [index, tid] of tids.entries()) {
      const head = this.add(MasterHeadGrid.getMasterHeadGrid(), { x: index * FetterHeadRow.STEP });
      const owned = MasterManager.getInstance().getOwnedByTid(tid);
      head.show(owned?.id ?? tid, owned ? HeadMode.OWN_STAR : HeadMode.PLAIN, showNames);
      if (!owned) head.filters = [ColorUtil.GRAY_FILTER];
      this.heads.push(head);
    }
  }

  clear(): void {
    // `splice(0)` empties the array while handing its heads to the loop, so no head is disposed
    // twice, even when `clear` is called again.
    for (const head of this.heads.splice(0)) head.dispose();
  }
}
