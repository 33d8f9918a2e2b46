/*
 * Shows one showcase item with its name, and a mark on top if the item is marked.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { RankedShowVo } from './RankedShowVo';

/** The cell of a showcase. */
export class RankedAwardGrid extends BaseItemRenderer<RankedShowVo> {
  private grid: PropsGrid;
  private mark: Image;

  protected override configUI(): void {
    this.set({ width: 112, height: 140 });
    this.grid = this.add(new PropsGrid());
    this.grid.showNameLabel();
    // Lets touches through to the item beneath.
    this.mark = this.add(new Image('storeSkin_json.state_2_png'), { x: 3, y: 4, touchable: false });
  }

  protected override dataChanged(): void {
    const { propsVo, isMarked } = this.data;
    this.grid.setDataByPropVo(propsVo);
    this.grid.setOrangeEffect();
    // Set both ways, so a cell that is given other data does not keep an old mark.
    this.mark.visible = isMarked;
  }
}
