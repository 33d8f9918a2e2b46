/*
 * Gives a section of mounts its heading by colour, its named cells with a count of 1, and an
 * effect on collected mounts.
 */
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { HorseConst } from '../../mounts/HorseConst';
import { BookSectionBase } from './BookSectionBase';

/** A section of mounts, in the collection book or in the mount window. */
export abstract class MountSectionBase extends BookSectionBase<PropsConfigVo, PropsGrid> {
  protected titleOf(color: number): string {
    return HorseConst.getNameTypeColor(color);
  }

  protected createCell({ tid }: PropsConfigVo): PropsGrid {
    const cell = PropsGrid.getPropGrid();
    cell.showNameLabel();
    cell.setData(tid, 1);
    return cell;
  }

  protected override mark(cell: PropsGrid, isCollected: boolean): void {
    super.mark(cell, isCollected);
    // Set in both directions, so a cell that is marked again as not collected loses the effect.
    cell.showEffect = isCollected;
  }
}
