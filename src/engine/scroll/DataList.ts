import { Stage } from '../display/Stage';
import { eventType } from '../events/GameEvent';
import { isSet } from '../layout/AxisRules';
import { settleLayout } from '../layout/layoutQueue';
import { GameTouch } from '../touch/GameTouch';
import { Cells, type ListCell } from './Cells';
import { Lines } from './Lines';
import type { ScrollAxis } from './ScrollAxis';
import { Scroller } from './Scroller';

/** `rows` fills row after row and grows downward; `columns` fills column after column and grows to the right. */
export type ListOrientation = 'rows' | 'columns';

export interface ListLayout {
  orientation: ListOrientation;
  /** Cells in a row (or column); 0 for as many as fit. */
  count: number;
  /** Between neighbours; negative makes them overlap. */
  gapH: number;
  gapV: number;
  /** Left and right of all cells. */
  paddingH: number;
  /** Above and below all cells. */
  paddingV: number;
}

/** Each round shows the cells that the sizes found in the last one leave room for. */
const MOST_ROUNDS = 50;

/**
 * A scroller that shows a list of entries with just the cells in view, which it reuses. The cells give the sizes:
 * in a grid all get the room of the largest, in a single row or column each gets its own. Entries never shown are
 * estimated, so where sizes differ `contentHeight` is too: go by `scrollToEnd` and `scrollToIndex` there.
 */
export class DataList<C extends ListCell, T extends C['data'] = C['data']> extends Scroller {
  /** A cell was tapped, and selected by that; the data is its index. */
  static readonly ITEM_SELECTED = eventType<number>('itemSelected');

  readonly _cells: Cells<C, T>;
  readonly _lines = new Lines();
  _layout: ListLayout = { orientation: 'rows', count: 0, gapH: 0, gapV: 0, paddingH: 0, paddingV: 0 };
  /** The largest cell seen, along the list and across it. */
  _largest = { along: 0, across: 0 };
  _perLine = 1;
  /** What the cells in view still need after a change of entries. */
  _due: 'rebuild' | 'redraw' | undefined;
  _updating = false;

  constructor(createCell: () => C, layout: Partial<ListLayout> = {}) {
    super();
    this._cells = new Cells(this.content, createCell);
    this.content.addEventListener(GameTouch.TAP, this._onTap, this);
    this.setLayout(layout);
  }

  /** The entries shown: a copy of the list that was given. */
  get items(): readonly T[] {
    return this._cells.items;
  }

  /** The cells in view, in the order of their entries. */
  get cells(): C[] {
    settleLayout();
    return this._cells.slots.map((slot) => slot.cell);
  }

  get orientation(): ListOrientation {
    return this._layout.orientation;
  }

  /** The entry whose cell is `selected`, in view or not; -1 for none. */
  get selectedIndex(): number {
    return this._cells.selectedIndex;
  }

  set selectedIndex(index: number) {
    this._cells.selectedIndex = index;
  }

  /** Changes what is named and keeps the rest. Unless its policy is set, the list does not scroll across. */
  setLayout(change: Partial<ListLayout>): void {
    this._layout = { ...this._layout, ...change };
    this._h.usualPolicy = this._inRows ? 'off' : 'auto';
    this._v.usualPolicy = this._inRows ? 'auto' : 'off';
    this._forgetSizes();
    this.invalidateLayout();
  }

  /** Shows another list: from its start, with nothing selected. */
  setItems(items: readonly T[]): void {
    this._halt();
    this._playerScrolls = false;
    this._h.position = this._v.position = 0;
    this.selectedIndex = -1;
    this._take(items, 'rebuild');
  }

  /** Shows new entries in place of the old: position and selection stay, as far as the new list reaches. */
  replaceItems(items: readonly T[]): void {
    if (this.selectedIndex >= items.length) this.selectedIndex = -1;
    this._take(items, this._due ?? 'redraw');
  }

  /** The cell of an entry, while that is in view. */
  cellAt(index: number): C | undefined {
    settleLayout();
    return this._cells.at(index);
  }

  /** Brings an entry to the start of the view, or as near as the list's end allows. */
  scrollToIndex(index: number, ms = 0): void {
    this._travel(this._axis, () => this._lines.startOf(Math.floor(index / this._perLine)), ms);
  }

  scrollToEnd(ms = 0): void {
    this._travel(this._axis, () => this._axis.max, ms);
  }

  /** Called whenever the cells in view may have moved or changed. */
  protected cellsPlaced(): void {}

  get _inRows(): boolean {
    return this._layout.orientation === 'rows';
  }

  get _axis(): ScrollAxis {
    return this._inRows ? this._v : this._h;
  }

  /** The layout seen along the list and across it. A list without a size shows a screenful. */
  get _frame(): Record<'along' | 'across', { view: number; gap: number; padding: number }> {
    const { gapH, gapV, paddingH, paddingV } = this._layout;
    const h = { view: isSet(this._fixedWidth) ? this._fixedWidth : Stage.DESIGN_WIDTH, gap: gapH, padding: paddingH };
    const v = {
      view: isSet(this._fixedHeight) ? this._fixedHeight : Stage.DESIGN_HEIGHT,
      gap: gapV,
      padding: paddingV,
    };
    return this._inRows ? { along: v, across: h } : { along: h, across: v };
  }

  _take(items: readonly T[], due: 'rebuild' | 'redraw'): void {
    this._cells.items = [...items];
    this._due = due;
    this._moved();
  }

  /** Cells are filled here and not left to the next layout, where what they measure of themselves would be stale. */
  override _moved(): void {
    // A cell that is being filled reads a size, and so lays the list out, or changes the list.
    if (this._updating) return;
    this._updating = true;
    try {
      do this._update();
      while (this._due);
    } finally {
      this._updating = false;
    }
    super._moved();
    this.cellsPlaced();
  }

  _update(): void {
    const { _cells: cells, _lines: lines, _axis: axis, _due: due } = this;
    this._due = undefined;
    if (due === 'rebuild') {
      cells.show(0, 0);
      this._forgetSizes();
    } else if (due) cells.redraw();
    // One cell tells how many are needed.
    if (cells.slots.length === 0 && this._largest.along === 0) cells.show(0, 1);
    this._fitContent();
    const atEnd = axis.max > 0 && axis.position === axis.max;
    for (let round = 0; round < MOST_ROUNDS && !this._due; round++) {
      const anchor = cells.slots.find((slot) => slot.length !== undefined)?.index ?? 0;
      const anchorStart = lines.startOf(anchor);
      this._measureCells();
      // Lines that come in from before turn out longer or shorter; what the player looks at must not jump.
      if (this._playerScrolls && this._perLine === 1) axis.position += lines.startOf(anchor) - anchorStart;
      this._fitContent();
      if (atEnd) axis.position = axis.max;
      const { view, padding } = this._frame.along;
      const [first, end] = lines.within(axis.position - padding, axis.position - padding + view);
      if (!cells.show(first * this._perLine, end * this._perLine)) break;
    }
    this._placeCells();
  }

  _forgetSizes(): void {
    this._largest = { along: 0, across: 0 };
    this._lines.forget();
  }

  _measureCells(): void {
    const { _lines: lines, _largest: largest } = this;
    const slots = this._cells.slots;
    const lengths: number[] = [];
    let grewLate = false;
    for (const slot of slots) {
      const { width, height } = slot.cell._wantedRect();
      // Moving a cell must not change its size by a rounding error.
      const [along, across] = (this._inRows ? [height, width] : [width, height]).map((it) => Math.round(it * 64) / 64);
      grewLate ||= slot.length !== undefined && slot.length !== along;
      slot.length = along;
      lengths.push(along);
      largest.along = Math.max(largest.along, along);
      largest.across = Math.max(largest.across, across);
    }
    this._perLine = this._layout.count || this._countThatFits();
    // When all in view took on one new size, a picture has arrived, and what was measured without it is void.
    const allAlike = this._perLine > 1 || (grewLate && lengths.every((it) => it === lengths[0]));
    if (allAlike) lines.forget();
    if (this._perLine > 1) lines.setUsual(largest.along);
    else {
      // Further down, a new estimate would shift everything in view.
      if (allAlike || slots[0]?.index === 0) lines.setUsual(lengths.toSorted((a, b) => a - b)[lengths.length >> 1]);
      for (const [at, { index }] of slots.entries()) lines.setLength(index, lengths[at]);
    }
  }

  _countThatFits(): number {
    const { view, gap, padding } = this._frame.across;
    const cell = this._largest.across;
    // The padding at the far side gives way before a cell does.
    return cell > 0 && cell + gap > 0 ? Math.max(Math.floor((view - padding + gap) / (cell + gap)), 1) : 1;
  }

  _fitContent(): void {
    const { along, across } = this._frame;
    const count = this.items.length;
    this._lines.setCount(Math.ceil(count / this._perLine), along.gap);
    const length = count && this._lines.length + 2 * along.padding;
    const breadth =
      count && Math.min(count, this._perLine) * (this._largest.across + across.gap) - across.gap + 2 * across.padding;
    if (this._inRows) this.content._resize(breadth, length);
    else this.content._resize(length, breadth);
    this._fitRange();
  }

  _placeCells(): void {
    const frame = this._frame;
    for (const slot of this._cells.slots) {
      const { cell, index } = slot;
      const along = frame.along.padding + this._lines.startOf(Math.floor(index / this._perLine));
      const across = frame.across.padding + (index % this._perLine) * (this._largest.across + frame.across.gap);
      const [x, y] = this._inRows ? [across, along] : [along, across];
      // A cell that keeps its place is left alone, so that it can be slid in by a tween.
      if (x === slot.x && y === slot.y) continue;
      Object.assign(slot, { x, y });
      const rect = cell._wantedRect();
      cell._place(cell._x - rect.x + x, cell._y - rect.y + y);
    }
  }

  _onTap({ target }: GameTouch): void {
    const slot = this._cells.slots.find(({ cell }) => cell.contains(target));
    if (!slot) return;
    this.selectedIndex = slot.index;
    this.emit(DataList.ITEM_SELECTED, slot.index);
  }
}
