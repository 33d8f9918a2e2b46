/*
 * Draws one framed slot of fixed size that shows an item in its grid or, without one, an add sign.
 * The cell keeps no copy of its own: setData hands the item to the grid, and data reads it back
 * from there.
 */
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsGrid } from '#ui/widgets/PropsGrid';

const SIZE = 84;
const SCALE = 0.75;

/** A place for one copy that an advance consumes: the chosen item, or an invitation to choose one. */
export class CopyCellBase extends BaseContainer {
  static readonly SIZE = SIZE;

  private grid: PropsGrid;
  private addSign: Image;

  get data(): PropsVo | undefined {
    return this.grid.propVo ?? undefined;
  }

  protected get boxSource(): string {
    return 'itemSkin_json.item_box_2_png';
  }

  protected get addSource(): string {
    return 'buildSkin_json.add_png';
  }

  setData(item: PropsVo | undefined): void {
    this.grid.setDataByPropVo(item);
    this.addSign.visible = !item;
  }

  protected override configUI(): void {
    // With touchChildren off the grid and the sign take no taps, so a tap belongs to the cell as a
    // whole.
    this.set({ width: SIZE, height: SIZE, touchChildren: false });
    this.add(new Image(this.boxSource), { width: SIZE, height: SIZE });
    this.grid = this.add(new PropsGrid(), { scale: SCALE, bgVisible: false });
    this.addSign = this.add(new Image(this.addSource), { horizontalCenter: 0, verticalCenter: 0 });
  }
}
