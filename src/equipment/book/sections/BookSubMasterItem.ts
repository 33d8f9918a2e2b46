/*
 * Supplies what a book section needs to show sub-generals: a heading made from the quality name, a
 * cell for each template and the test for what counts as collected. One template feeds both halves
 * of a cell, the picture through its `tid` and the tip through a new SubMasterVo filled from the
 * template, so the tip does not depend on a sub-general that the player owns.
 */
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { ColorUtil } from '#ui/util/ColorUtil';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { word } from '../bookTexts';
import { BookSectionBase } from './BookSectionBase';

/** The sub-generals of one quality in the collection book. */
export class BookSubMasterItem extends BookSectionBase<SubMasterConfigVo, SubMasterGrid> {
  protected titleOf(color: number): string {
    return ColorUtil.getNameByColor(color) + word('subGenerals');
  }

  protected createCell(template: SubMasterConfigVo): SubMasterGrid {
    const cell = SubMasterGrid.getSubMasterGrid();
    cell.show(template.tid);
    cell.setSubMasterTipInfo(new SubMasterVo().setConfigData(template));
    return cell;
  }

  protected isCollected(tid: number): boolean {
    return BookManager.getInstance().checkIsActive(BookConst.PAGE_SUB_MASTER, tid);
  }
}
