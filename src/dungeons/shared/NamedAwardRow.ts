/*
 * Lays out a row of item cells and reuses them when the items change.
 */
import { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PropsGrid } from '#ui/widgets/PropsGrid';

/** Item cells with their names, `step` apart. */
export class NamedAwardRow extends Box {
  private readonly cells: PropsGrid[] = [];

  constructor(
    private readonly step: number,
    private readonly cellScale = 1,
  ) {
    super();
  }

  setItems(items: readonly PropsVo[]): void {
    // Drops the surplus cells: with five cells and three items the last two are disposed of.
    for (const cell of this.cells.splice(items.length)) cell.dispose();
    for (const [index, item] of items.entries()) {
      // A cell is made only where none is left from before; at a step of 120 the third lies at x
      // 240.
      this.cells[index] ??= this.add(PropsGrid.getPropGrid(), { x: this.step * index, scale: this.cellScale });
      this.cells[index].setDataByPropVo(item);
      this.cells[index].showNameLabel();
    }
  }
}
