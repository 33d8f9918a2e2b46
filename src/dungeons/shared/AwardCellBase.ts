import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';

/** An item with its name, as the cell of a list. */
export abstract class AwardCellBase extends BaseItemRenderer<PropsVo> {
  private grid: PropsGrid;

  /** The size of the cell, and the scale of the item in its middle. */
  protected abstract get layout(): { width: number; height: number; scale: number };

  protected override configUI(): void {
    const { width, height, scale } = this.layout;
    this.set({ width, height });
    this.grid = this.add(new PropsGrid(), { scale });
    this.grid.x = (width - this.grid.width * scale) / 2;
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
    this.grid.showNameLabel();
  }
}
