/*
 * Shows one award in a grid with its name label hidden, inside a cell of 84 by 110, and hands each
 * new award straight on to that grid.
 */
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';

/** The cell of an award strip. */
export class WeekGiftPropsGrid extends BaseItemRenderer<PropsVo> {
  private grid: PropsNameGrid;

  protected override configUI(): void {
    this.set({ width: 84, height: 110 });
    this.grid = this.add(new PropsNameGrid(), { y: 13 });
    this.grid.hideNameLabel();
    this.grid.setOrangeEffect();
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
  }
}
