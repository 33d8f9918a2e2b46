/*
 * Draws one row of the sub-generals' list from its record: the head by template, and a dot when
 * the roster manager flags that sub-general.
 */
import { GearListItemBase } from '#equipment/window/GearListItemBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterGrid } from '../shared/SubMasterGrid';

/** A sub-general in the list of the sub-generals' window. */
export class SubMasterListItem2 extends GearListItemBase<SubMasterVo> {
  private head: SubMasterGrid;

  protected override configUI(): void {
    super.configUI();
    // Index 1 keeps the head above the first child and below those that follow.
    this.head = this.addChildAt(SubMasterGrid.getSubMasterGrid().set({ x: 10, y: 4 }), 1);
  }

  protected override drawHead(): void {
    this.head.show(this.data.tid, 2, false);
  }

  protected override hasDot(): boolean {
    return SubMasterManager.getInstance().checkSubMasterFlag(this.data);
  }
}
