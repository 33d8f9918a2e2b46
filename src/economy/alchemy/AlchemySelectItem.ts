/*
 * Draws one recipe's product and keeps its dot in step with the bag. New data redraws the grid and
 * the dot, while a bag update redraws the dot alone, because the product and its amount do not
 * depend on what is held.
 */
import { BagManager } from '#items/BagManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import type { AlchemyConfigVo } from './AlchemyConfigVo';
import { AlchemyManager } from './AlchemyManager';

/** The product of one recipe, with a dot while it can be made. */
export class AlchemySelectItem extends BaseItemRenderer<AlchemyConfigVo> {
  private grid: PropsBaseGrid;

  protected override configUI(): void {
    this.set({ width: 122, height: 140 });
    this.grid = this.add(new PropsBaseGrid(), { x: 5, y: 4 });
    this.grid.showNameLabel();
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateDot);
    this.updateDot();
  }

  protected override dataChanged(): void {
    this.grid.setData(this.data.tid, this.data.num);
    this.updateDot();
  }

  /**
   * Either active or dataChanged may call this first. Without a recipe the tid is undefined, hence
   * the optional access.
   */
  private updateDot(): void {
    ThingTipManager.setTipIcon(this, AlchemyManager.getInstance().makeMaxCount(this.data?.tid) > 0, 92, 0);
  }
}
