/*
 * Shows a list of items in a row and reuses its cells from one list to the next.
 */
import { Row } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PropsGrid } from '#ui/widgets/PropsGrid';

/** A few item cells side by side. */
export class AwardRow extends Row {
  private readonly cells: PropsGrid[] = [];

  setItems(items: readonly PropsVo[]): void {
    // Cuts off the surplus: with five cells and two items, the last three are disposed of.
    for (const cell of this.cells.splice(items.length)) cell.dispose();
    for (const [index, item] of items.entries()) {
      this.cells[index] ??= this.add(PropsGrid.getPropGrid());
      this.cells[index].setDataByPropVo(item);
    }
  }
}
