/*
 * Wraps a `PropsGrid` in a list renderer of fixed size, which other panels use to compute their
 * own.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { PropsVo } from '../PropsVo';

/** The list cell of one awarded item, with its name. */
export class TravelAwardGrid extends BaseItemRenderer<PropsVo> {
  static readonly WIDTH = 132;
  static readonly HEIGHT = 142;

  private grid: PropsGrid;

  protected override configUI(): void {
    this.width = TravelAwardGrid.WIDTH;
    this.height = TravelAwardGrid.HEIGHT;
    this.grid = this.add(new PropsGrid(), { x: 10, y: 6 });
    this.grid.showNameLabel();
    this.grid.setOrangeEffect();
  }

  /**
   * The grid is built once in `configUI`; a change of data only gives it another item.
   */
  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
  }
}
