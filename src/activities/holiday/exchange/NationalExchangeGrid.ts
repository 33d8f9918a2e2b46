import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';

/** The list cell of an item that an exchange takes, with what the bag has of it. */
export class NationalExchangeGrid extends BaseItemRenderer<PropsVo> {
  private grid: PropsNameGrid;

  protected override configUI(): void {
    this.set({ width: 102, height: 110 });
    this.grid = this.add(new PropsNameGrid(), { x: 12, y: 4 });
    this.grid.setOrangeEffect();
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
    this.grid.setCount(this.data.count, true);
  }
}
