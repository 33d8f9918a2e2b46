import type { Box } from '#engine';

const CELL_SIDE = 84;

/** Lines small item cells up around x 0. */
export function placeRow(cells: readonly Box[], step = 102): void {
  const left = -((cells.length - 1) * step + CELL_SIDE) / 2;
  for (const [index, cell] of cells.entries()) cell.move(left + index * step, 0);
}
