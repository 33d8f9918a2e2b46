import { Box } from '#engine';

/** Shows one cell for each entry of a short list, and keeps those that it does not need for the next list. */
export class CellGroup<Cell extends Box> extends Box {
  private readonly made: Cell[] = [];

  constructor(private readonly make: () => Cell) {
    super();
  }

  /** Those on show. */
  get cells(): Cell[] {
    return this.made.slice(0, this.children.length);
  }

  /** `draw` gets cells that have shown something else before. */
  fill<T>(entries: readonly T[], draw: (cell: Cell, entry: T, index: number) => void): void {
    this.removeChildren();
    for (const [index, entry] of entries.entries()) {
      this.made[index] ??= this.make();
      draw(this.made[index], entry, index);
      this.addChild(this.made[index]);
    }
  }
}
