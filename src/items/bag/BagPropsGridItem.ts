/*
 * Draws one cell of the bag grid from its BagPropsVo: the item, the locked look, a tip icon and
 * the selection frame. New data redraws the contents, while a change of selection touches the
 * frame alone. Cells are given other records over time, so each redraw sets every part anew.
 */
import type { Image } from '#core/lib/Image';
import { GodClothManager } from '#equipment/godgear/GodClothManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { stretched } from '#ui/widgets/stretched';
import { BagManager } from '../BagManager';
import type { PropsVo } from '../PropsVo';
import type { BagPropsVo } from './BagPropsVo';

/** One cell of the bag window; a tap selects it. */
export class BagPropsGridItem extends BaseItemRenderer<BagPropsVo> {
  private grid: PropsGrid;
  private frame: Image;
  /**
   * The record drawn last. It is compared by identity, so a change shows only if the cell receives
   * a new record; altering the old one in place would have no effect.
   */
  private drawn: BagPropsVo | undefined;

  get propsVo(): PropsVo | undefined {
    return this.data.gPropsVo;
  }

  protected override configUI(): void {
    this.width = 116;
    this.height = 135;
    // The picture takes no touches, so that a tap goes to the cell itself.
    this.grid = this.add(new PropsGrid(), { x: 2, y: 2, touchable: false });
    this.grid.showNameLabel();
    this.frame = this.add(stretched('selection'));
    // It ends where the name begins.
    this.frame.set({ y: -1, width: 116, height: 114, visible: false });
  }

  protected override dataChanged(): void {
    // A patch of the list gives new records only to the cells that it changes.
    if (this.data === this.drawn) return;
    this.drawn = this.data;
    const item = this.propsVo;
    const bag = BagManager.getInstance();
    // An empty cell cannot be tapped and so cannot be selected by the player.
    this.touchable = item !== undefined;
    this.grid.setDataByPropVo(item);
    // The fallback to false clears the look that an earlier record may have left.
    this.grid.setGridLook(this.data.gIsLook ?? false);
    const canAwaken = GodClothManager.getInstance().checkGodClothFlag(item);
    // One reason is enough for the icon: the item can be composed, used or awakened.
    ThingTipManager.setTipIcon(this, bag.canCompose(item) || bag.canUseProps(item) || canAwaken, 90);
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }
}
