/*
 * Adapts the shared section to god armour. Its cells are set by template id alone, and whether one
 * is lit is looked up under the armour's own page.
 */
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { GodClothGrid } from '../../godgear/cells/GodClothGrid';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { word } from '../bookTexts';
import { BookSectionBase } from './BookSectionBase';

/** The god armour of one quality in the collection book. */
export class BookGodClothItem extends BookSectionBase<PropsConfigVo, GodClothGrid> {
  protected titleOf(color: number): string {
    return ColorUtil.getNameByColor(color) + word('godArmour');
  }

  protected createCell({ tid }: PropsConfigVo): GodClothGrid {
    const cell = new GodClothGrid();
    cell.setTid(tid);
    return cell;
  }

  /**
   * Ids are kept apart by page, so a reply about other equipment does not light armour.
   */
  protected isCollected(tid: number): boolean {
    return BookManager.getInstance().checkIsActive(BookConst.PAGE_GOD_CLOTH, tid);
  }
}
