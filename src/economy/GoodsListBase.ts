import { FrameTimer } from '#core/lib/FrameTimer';
import { Image } from '#core/lib/Image';
import type { Emitter, Point, Timeout } from '#engine';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ShopManagerBase } from './ShopManagerBase';
import { SlidingCellBase } from './SlidingCellBase';
import { SHOP_LAYOUT } from './shared/shopLayout';

/** Between one pair of cells and the next; in a single column, between two cells. */
const STAGGER_MS = 30;
const SHADE = { source: 'storeSkin_json.shade_png', height: 24 };

/** What a list may want different from two scrolling columns in a shop's window, which slide in from the right. */
export interface GoodsListOptions {
  area?: { x: number; y: number; width: number; height: number };
  columns?: number;
  gap?: number;
  /** Where the cells come from, seen from their places; null for a list that just stands. */
  slideFrom?: Point | null;
  /** With one, the cells slide in only while its `isTween` is set, which that clears. */
  opener?: { isTween: boolean };
  /** False for a grid that shows all its goods at once, without a shade. */
  scrolls?: boolean;
  /** The picture over its lower edge. */
  shade?: { source: string; height: number };
}

/** The goods of a shop in a list that follows their manager's `UPDATE_DATA`. It can be a page of a shop's window. */
export abstract class GoodsListBase<T, Cell extends SlidingCellBase<T> = SlidingCellBase<T>> extends PopTabView {
  protected readonly gList: ZorScroller<Cell, T>;
  private slideEnd: Timeout | undefined;

  constructor(
    private readonly source: Emitter,
    cellClass: new () => Cell,
    private readonly options: GoodsListOptions = {},
  ) {
    super();
    const { area = SHOP_LAYOUT.list, columns = 2, gap = 6, scrolls = true, shade = SHADE } = options;
    const { x, y, width, height } = area;
    this.gList = this.add(new ZorScroller<Cell, T>(cellClass, width, height, gap, gap), { x, y });
    this.gList.setOrientation('rows', columns);
    if (!scrolls) {
      this.gList.scrollPolicyV = 'off';
      return;
    }
    const edge = { x, y: y + height - shade.height, width, height: shade.height, touchable: false };
    this.add(new Image(shade.source), edge);
  }

  /** The entries as they are now, in their order. */
  protected abstract listGoods(): readonly T[];

  /** The cells in view have come to their places, or stand there from the start. */
  protected slidIn(): void {}

  protected override active(): void {
    this.listen(this.source, ShopManagerBase.UPDATE_DATA, this.redraw);
    this.refill();
    const { opener, slideFrom } = this.options;
    if (slideFrom === null || opener?.isTween === false) {
      this.slidIn();
      return;
    }
    if (opener) opener.isTween = false;
    this.gList.visible = false;
    FrameTimer.add(1, 1, this, this.slideIn);
  }

  protected override deActive(): void {
    FrameTimer.remove(this, this.slideIn);
    this.gList.stopAnimation();
    this.gList.set({ scrollV: 0, visible: true });
  }

  /** Shows the list anew, from its start. */
  protected refill(): void {
    this.gList.dataProvider = this.listGoods();
  }

  /** Keeps the scroll position, and lets sliding cells slide on. */
  protected redraw(): void {
    this.gList.replaceAllDataProvider(this.listGoods());
  }

  protected slideIn(): void {
    const { cells } = this.gList;
    const abreast = this.options.columns === 1 ? 1 : 2;
    const delayOf = (place: number) => STAGGER_MS * Math.floor(place / abreast);
    for (const [place, cell] of cells.entries()) cell.tween(delayOf(place), this.options.slideFrom ?? undefined);
    this.gList.visible = true;
    this.slideEnd?.cancel();
    this.slideEnd = this.startTimeout(delayOf(cells.length) + SlidingCellBase.SLIDE_MS, this.slidIn);
  }
}
