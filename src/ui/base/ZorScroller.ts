import { DataList, type ListCell, type ListOrientation, type Scroller } from '#engine';

/** The scroll position of a list and the size of what it scrolls. */
export type Viewport = Pick<Scroller, 'scrollH' | 'scrollV' | 'contentWidth' | 'contentHeight'>;

/**
 * The game's list control: tiles of one cell class, of which only those in view exist. The type of the entries is
 * that of the cell's `data`: `new ZorScroller(MailItem, 410, 420)` is a `ZorScroller<MailItem>`.
 */
export class ZorScroller<C extends ListCell, T extends C['data'] = C['data']> extends DataList<C, T> {
  /** Whether writing `dataProvider` goes back to the start and clears the selection. */
  isAutoReset = true;
  private hasList = false;
  private clickCall: ((index: number) => void) | undefined;
  private changeCall: (() => void) | undefined;

  /** A line holds as many cells as fit, until `setOrientation` gives a count. The paddings lie around all cells. */
  constructor(
    cellClass: new () => C,
    width: number,
    height: number,
    gapH = 0,
    gapV = 0,
    orientation: ListOrientation = 'rows',
    paddingH = 0,
    paddingV = 0,
  ) {
    super(() => new cellClass(), { orientation, gapH, gapV, paddingH, paddingV });
    this.setSize(width, height);
    this.addEventListener(ZorScroller.ITEM_SELECTED, (event) => this.clickCall?.(event.data));
    this.addEventListener(ZorScroller.CHANGE, () => this.changeCall?.());
  }

  /** The entries shown; nothing before the first list. Writing nothing clears the control. */
  get dataProvider(): readonly T[] | undefined {
    return this.hasList ? this.items : undefined;
  }

  set dataProvider(list: readonly T[] | null | undefined) {
    this.hasList = Boolean(list);
    if (this.isAutoReset) this.setItems(list ?? []);
    else this.replaceItems(list ?? []);
  }

  get dataProviderLength(): number {
    return this.items.length;
  }

  /** The selected entry; -1 for none. A tap sets it too. */
  get itemIndex(): number {
    return this.selectedIndex;
  }

  set itemIndex(index: number) {
    this.selectedIndex = index;
  }

  /** The control itself, so a tween of either is a tween of both. */
  get viewport(): Viewport {
    return this;
  }

  /** Redraws with new entries, keeping position and selection. It serves for the first list as well. */
  replaceAllDataProvider(list: readonly T[]): void {
    this.hasList = true;
    this.replaceItems(list);
  }

  /** The cell of an entry, only while that is in view; the entry itself is always in `items`. */
  getItemByIndex(index: number): C | undefined {
    return this.cellAt(index);
  }

  /** `count` cells in each row (`rows`, growing downward) or in each column (`columns`, growing to the right). */
  setOrientation(orientation: ListOrientation, count: number): void {
    this.setLayout({ orientation, count });
  }

  /** Sets the one handler that gets the index of a tapped cell. */
  setClickItemCall<O>(owner: O, handler: (this: O, index: number) => void): void {
    this.clickCall = (index) => handler.call(owner, index);
  }

  /** Sets the one handler that is called when the scroll position changes. */
  setChangeCall<O>(owner: O, handler: (this: O) => void): void {
    this.changeCall = () => handler.call(owner);
  }

  /** The visible size. */
  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** Lays the cells out now. Reading a size, a position or a cell does so by itself. */
  updateLayout(): void {
    void this.contentHeight;
  }

  /** The same as `updateLayout`. */
  validateNow(): void {
    this.updateLayout();
  }
}
