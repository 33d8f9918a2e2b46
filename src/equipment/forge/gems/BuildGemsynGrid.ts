/*
 * Draws one cell of the synthesis page's gem list and frames the chosen one. The frame is worked
 * out only when data is set, so the page hands the list its data again after a new choice.
 */
import type { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { stretched } from '#ui/widgets/stretched';
import { BuildGemsynManager } from './BuildGemsynManager';

const SIZE = { width: 84, height: 84 };

/** A gem of the bag on the synthesis page, or an empty place. */
export class BuildGemsynGrid extends BaseItemRenderer<PropsVo | null> {
  private grid: PropsGrid;
  private frame: Image;

  protected override configUI(): void {
    this.set({ ...SIZE, touchChildren: false });
    this.grid = this.add(new PropsGrid(), { scale: 0.75 });
    this.frame = this.add(stretched('selection'), SIZE);
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
    // An empty place has no id, so it stays unframed even while the choice is 0.
    this.frame.visible = this.data?.id === BuildGemsynManager.getInstance().selecteId;
  }
}
