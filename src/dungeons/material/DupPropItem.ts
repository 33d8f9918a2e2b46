import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';

/** An item that a stage may drop, with its name. */
export class DupPropItem extends BaseItemRenderer<PropsVo> {
  private grid: PropsGrid;

  protected override configUI(): void {
    this.set({ width: 90, height: 115 });
    this.grid = this.add(new PropsGrid(), { scale: 0.8 });
    this.grid.showNameLabel();
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
  }
}
