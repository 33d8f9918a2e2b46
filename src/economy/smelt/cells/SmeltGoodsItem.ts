/*
 * Draws one stack of bag items with its count, the part selected from it, the cover and the red
 * dot. Everything is read from the entry and the manager in `updateData`, so after a change of the
 * selection a further call is enough to bring the cell up to date.
 */
import { type Bitmap, type Box, type Point, Rect, snapshot } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SmeltManager } from '../SmeltManager';
import { CELL_FIRE_EFFECT, type SmeltCell, selectionCover } from './SmeltCell';

const GRID_X = 9;
const COUNT_WIDTH = 110;

/** A stack of a smelting page, and how many of it are selected. */
export class SmeltGoodsItem extends BaseItemRenderer<PropsVo> implements SmeltCell<PropsVo> {
  private grid: PropsGrid;
  private cover: Box;
  private countLabel: Label;

  /**
   * Not a test for equality, since a stack may have shrunk below its selected count: 3 left with 5
   * selected is still whole. A stack above the request limit does not count as whole, because its
   * selection is cut to that limit.
   */
  get isSelAll(): boolean {
    return this.data.count <= SmeltManager.getInstance().getSmeltCountById(this.data.id);
  }

  get imageSnapshot(): Bitmap {
    return snapshot(this.grid, { rect: new Rect(0, 0, this.grid.width, 112) });
  }

  get iconCorner(): Point {
    return { x: 0, y: 0 };
  }

  /**
   * Copes with a cell that has no entry, which loses its cover, text and dot. With 5 selected from
   * 12 the label reads 12(-5), the bracket in red.
   */
  updateData(): void {
    const manager = SmeltManager.getInstance();
    const item: PropsVo | undefined = this.data;
    const selected = item ? manager.getSmeltCountById(item.id) : 0;
    const taken = selected > 0 ? HtmlUtil.color(`(-${selected})`, ColorUtil.RED_STR) : '';
    this.grid.setDataByPropVo(item);
    this.cover.visible = selected > 0;
    // The size goes back to 20 before the width is measured, or an earlier shrinking would distort
    // the result. A text 165 wide then gets floor(2200 / 165) = 13, and an empty one divides by 1
    // instead of 0.
    this.countLabel.set({ size: 20, htmlText: item ? item.count + taken : '' });
    // Long counts would run out of the cell.
    this.countLabel.size = Math.min(20, Math.floor((20 * COUNT_WIDTH) / Math.max(this.countLabel.width, 1)));
    ThingTipManager.setTipIcon(this, !!item && manager.isQuickPick(item), 90);
  }

  playEffect(): void {
    this.startEffect(Effect.createEffect(CELL_FIRE_EFFECT).set({ needPlay: true }), 67, 51);
  }

  protected override configUI(): void {
    this.set({ width: 130, height: 130 });
    this.grid = this.add(new PropsGrid(), { x: GRID_X, touchable: false, showMinCount: 0 });
    this.grid.showNameLabel();
    this.cover = this.add(selectionCover(new Rect(6, 6, 100, 100), { x: 28, y: 24 }), { x: GRID_X });
    this.countLabel = this.add(new Label(), { right: 130 - COUNT_WIDTH, y: 80, ...Label.OUTLINED });
  }

  protected override dataChanged(): void {
    this.updateData();
  }
}
