/*
 * Fills a group of cells and puts each one at its index times a fixed step.
 */
import type { Box, Point } from '#engine';
import { CellGroup } from '../map/CellGroup';

/** A group whose cells stand at even steps. */
export class PooledRow<Cell extends Box> extends CellGroup<Cell> {
  constructor(
    make: () => Cell,
    private readonly step: Partial<Point>,
  ) {
    super(make);
  }

  override fill<T>(entries: readonly T[], draw: (cell: Cell, entry: T, index: number) => void): void {
    const { x = 0, y = 0 } = this.step;
    super.fill(entries, (cell, entry, index) => {
      // The move comes before draw, so draw finds the cell in place. A step of x 90 puts index 2
      // at x 180, y 0.
      cell.move(x * index, y * index);
      draw(cell, entry, index);
    });
  }
}
