/*
 * Draws one cell of the preview row, refilling the same head whenever the cell gets another
 * template.
 */
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';

/** A general that rebirth can yield; a tap opens his card. */
export class RebirthPreviewItem extends BaseItemRenderer<MasterConfigVo> {
  private head: MasterHeadGrid;

  protected override configUI(): void {
    this.set({ width: 122, height: 150 });
    this.head = this.add(new MasterHeadGrid(), { x: 5 });
  }

  protected override dataChanged(): void {
    this.head.show(this.data.tid, HeadMode.KIND, true);
    // The cell holds only a template, while the tip takes a `MasterVo`, so one is made from it at
    // each change of data.
    this.head.setMasterTipInfo(MasterVo.fromConfig(this.data));
  }
}
