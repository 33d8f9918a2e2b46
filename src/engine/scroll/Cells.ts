import type { Box } from '../display/Box';

/** What a list asks of its cells. The setter of `data` draws the cell; `itemIndex` is written before it. */
export interface ListCell<T = unknown> extends Box {
  data: T;
  itemIndex: number;
  selected: boolean;
}

/** A cell in view. */
export interface Slot<C> {
  readonly index: number;
  readonly cell: C;
  /** Its length along the list when it was last measured with this entry. */
  length?: number;
  /** Where the list last put it. */
  x?: number;
  y?: number;
}

/** The cells of a list: those in view, which are on the stage, and the spare ones, which are not. */
export class Cells<C extends ListCell, T extends C['data']> {
  items: readonly T[] = [];
  /** In the order of their entries, without a gap. */
  slots: Slot<C>[] = [];
  private chosen = -1;
  private readonly spare: C[] = [];

  constructor(
    private readonly layer: Box,
    private readonly create: () => C,
  ) {}

  get selectedIndex(): number {
    return this.chosen;
  }

  set selectedIndex(index: number) {
    const [old, next] = [this.at(this.chosen), this.at(index)];
    this.chosen = index;
    if (old && old !== next) old.selected = false;
    if (next) next.selected = true;
  }

  at(index: number): C | undefined {
    return this.slots.find((slot) => slot.index === index)?.cell;
  }

  /** Has cells for the entries from `first` up to, not including, `end`. False when it had just those already. */
  show(first: number, end: number): boolean {
    const before = this.slots;
    const last = Math.min(end, this.items.length) - 1;
    const stays = ({ index }: Slot<C>) => index >= first && index <= last;
    this.slots = before.filter(stays);
    const kept = this.slots.length;
    // Backwards, so that a list filled anew finds each cell in its old place.
    for (const slot of before.toReversed()) if (!stays(slot)) this.retire(slot.cell);
    for (let index = first; index <= last; index++) {
      if (this.slots[index - first]?.index !== index) this.enter(index, index - first);
    }
    return kept !== before.length || kept !== this.slots.length;
  }

  /** Gives the cells in view their entries again. They stay on the stage, so a finger on one still taps it. */
  redraw(): void {
    for (const slot of this.slots) {
      if (slot.index >= this.items.length) continue;
      slot.length = undefined;
      this.fill(slot);
      if (slot.index === this.chosen) slot.cell.selected = true;
    }
  }

  private enter(index: number, place: number): void {
    const slot = { index, cell: this.spare.pop() ?? this.create() };
    this.slots.splice(place, 0, slot);
    // Filled first: a cell that comes onto the stage may rely on its entry.
    this.fill(slot);
    this.layer.addChildAt(slot.cell, place);
    if (index === this.chosen) slot.cell.selected = true;
  }

  private fill({ cell, index }: Slot<C>): void {
    cell.itemIndex = index;
    try {
      cell.data = this.items[index];
    } catch (error) {
      // One bad entry must not take the rest of the list with it.
      reportError(error);
    }
  }

  private retire(cell: C): void {
    cell.selected = false;
    cell.removeFromParent();
    this.spare.push(cell);
  }
}
