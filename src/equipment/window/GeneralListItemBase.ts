import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { GearListItemBase } from './GearListItemBase';

/** A general in the list of a growth window. A subclass says when he has a dot. */
export abstract class GeneralListItemBase extends GearListItemBase<MasterVo> {
  protected head: MasterHeadGrid;

  protected override configUI(): void {
    super.configUI();
    this.head = this.addChildAt(new MasterHeadGrid().set({ x: 10, y: 4 }), 1);
  }

  protected override drawHead(): void {
    this.head.show(this.data.tid, HeadMode.KIND, false);
  }
}
