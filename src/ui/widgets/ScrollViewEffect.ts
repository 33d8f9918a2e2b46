import { Box, DataList, type ListCell, type Size } from '#engine';

interface Span {
  min: number;
  max: number;
}

/** A carousel: cells fade and shrink with their distance from the focus, which is where the first cell starts out. */
export class ScrollViewEffect<C extends ListCell, T extends C['data'] = C['data']> extends DataList<C, T> {
  private alphaSpan: Span | undefined;
  private sizeSpan: Span | undefined;

  /** The size effect scales a cell's first child, so the cells should have a size of their own. */
  constructor(
    x: number,
    y: number,
    cellClass: new () => C,
    view: Size,
    entries: readonly T[],
    gap = 0,
    horizontal = true,
  ) {
    super(() => new cellClass(), { orientation: horizontal ? 'columns' : 'rows', count: 1, gapH: gap, gapV: gap });
    this.move(x, y);
    this.width = view.width;
    this.height = view.height;
    this.setItems(entries);
    this.addEventListener(Box.ADDED_TO_STAGE, this.cellsPlaced, this);
  }

  /** The maximum holds at the focus, the minimum as far from it as the focus is from the stage's edge. */
  setEffectParam(minAlpha = 1, maxAlpha = 1, minSize = 1, maxSize = 1, alphaEffect = true, sizeEffect = true): void {
    this.alphaSpan = alphaEffect ? { min: minAlpha, max: maxAlpha } : undefined;
    this.sizeSpan = sizeEffect ? { min: minSize, max: maxSize } : undefined;
    this.cellsPlaced();
  }

  protected override cellsPlaced(): void {
    if (!this.alphaSpan && !this.sizeSpan) return;
    const [axis, length] = this.orientation === 'columns' ? (['x', 'width'] as const) : (['y', 'height'] as const);
    const focus = this.localToStage()[axis];
    // A list at the stage's edge has no distance to go by but its own length.
    const reach = focus || this[length];
    const cells = this.cells;
    const ranks = new Map<Box, number>();
    for (const [order, cell] of cells.entries()) {
      const place = cell.localToStage()[axis];
      this.shade(cell, Math.abs(place - focus) / reach);
      ranks.set(cell, place <= focus + cells[0][length] / 2 ? cells.length + order : order);
    }
    this.content.sortChildren((a, b) => (ranks.get(a) ?? 0) - (ranks.get(b) ?? 0));
  }

  private shade(cell: Box, distance: number): void {
    const valueIn = ({ min, max }: Span) => Math.abs(distance * (max - min) - max);
    if (this.alphaSpan) cell.alpha = valueIn(this.alphaSpan);
    if (!this.sizeSpan || cell.numChildren === 0) return;
    const { width, height } = cell;
    // A cell that took its size from its content would move the layout.
    if (width > 0 && height > 0) cell.set({ width, height });
    cell.children[0].scale = valueIn(this.sizeSpan);
  }
}
