/*
 * Draws one yield of a stage as a shrunken item grid with a mark over its corner. configUI builds
 * the two parts, dataChanged fills them from the Drop on show, and a subclass supplies just the
 * picture of the mark.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { Drop } from './drops';

/** An item of a stage with its name, marked if only the first win gives it. */
export abstract class DropCellBase extends BaseItemRenderer<Drop> {
  static readonly WIDTH = 90;
  static readonly HEIGHT = 112;

  private grid: PropsGrid;
  private firstMark: Image;

  protected abstract get firstMarkSource(): string;

  protected override configUI(): void {
    this.set({ width: DropCellBase.WIDTH, height: DropCellBase.HEIGHT });
    this.grid = this.add(new PropsGrid(), { scale: 0.8 });
    this.grid.showNameLabel();
    // Added after the grid so that it lies on top, and untouchable so that taps go through to the
    // grid.
    this.firstMark = this.add(new Image(this.firstMarkSource), { x: 3, y: 3, touchable: false });
  }

  protected override dataChanged(): void {
    this.grid.setData(this.data.tid, this.data.count);
    this.firstMark.visible = this.data.isFirst;
  }
}
