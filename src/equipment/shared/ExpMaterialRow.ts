/*
 * Shows one cell per material, with the count in the bag coloured by whether it suffices. Each
 * call of show builds the row afresh, and going inactive empties it, so show has to be called
 * again afterwards.
 */
import { BagManager } from '#items/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { Material } from '../sacrifice/SacrificeCostVo';
import { placeRow } from './placeRow';

/** The kinds of experience item with the counts held, in one row that is centred on this view's x. */
export class ExpMaterialRow extends BaseContainer {
  private cells: PropsNameGrid[];

  show(materials: readonly Material[]): void {
    // The splice empties the array while handing over the old cells, so placeRow never meets a
    // disposed one.
    for (const cell of this.cells.splice(0)) cell.dispose();
    for (const { tid, count } of materials) {
      const held = BagManager.getInstance().getPropsCountByTid(tid);
      const cell = this.add(PropsNameGrid.getPropsNameGrid());
      cell.setScaleType(1);
      cell.showNameLabel();
      cell.setData(tid, 1);
      cell.setLabelCount(`x${MoneyUtil.formatMoney(held)}`);
      // With 5 needed, 4 held is red and 5 is green.
      cell.setTxtRbColor(held < count ? ColorUtil.RED_NUM : ColorUtil.GREEN_NUM);
      this.cells.push(cell);
    }
    placeRow(this.cells);
  }

  protected override configUI(): void {
    this.cells = [];
  }

  protected override deActive(): void {
    this.show([]);
  }
}
