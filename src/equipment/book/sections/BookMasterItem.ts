/*
 * Adapts the shared section to generals. Heads come from the grid's own factory method and are lit
 * by the ids stored for the generals' page.
 */
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ColorUtil } from '#ui/util/ColorUtil';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { word } from '../bookTexts';
import { BookSectionBase } from './BookSectionBase';

/** The generals of one quality in the collection book. */
export class BookMasterItem extends BookSectionBase<MasterConfigVo, MasterHeadGrid> {
  protected titleOf(color: number): string {
    return ColorUtil.getNameByColor(color) + word('generals');
  }

  /**
   * The general for the tip is built from the template, not taken from the player's roster, so
   * that a head has tip data for generals the player does not hold.
   */
  protected createCell(template: MasterConfigVo): MasterHeadGrid {
    const general = new MasterVo();
    general.setConfigData(template);
    const cell = MasterHeadGrid.getMasterHeadGrid();
    cell.show(template.tid, HeadMode.KIND);
    cell.setMasterTipInfo(general);
    return cell;
  }

  protected isCollected(tid: number): boolean {
    return BookManager.getInstance().checkIsActive(BookConst.PAGE_MASTER, tid);
  }
}
