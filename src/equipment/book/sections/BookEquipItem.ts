/*
 * Fills in what the shared section leaves open for god equipment: the title is the quality's name
 * and a word, and the store decides what is lit.
 */
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { GodEquipGrid } from '../../godgear/cells/GodEquipGrid';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { word } from '../bookTexts';
import { BookSectionBase } from './BookSectionBase';

/** The god equipment of one quality in the collection book. */
export class BookEquipItem extends BookSectionBase<PropsConfigVo, GodEquipGrid> {
  protected titleOf(color: number): string {
    return ColorUtil.getNameByColor(color) + word('godEquipment');
  }

  /**
   * Has to return a new cell at each call, since the base class disposes of its cells on the next
   * `setData`.
   */
  protected createCell({ tid }: PropsConfigVo): GodEquipGrid {
    const cell = new GodEquipGrid();
    cell.setTid(tid);
    return cell;
  }

  protected isCollected(tid: number): boolean {
    return BookManager.getInstance().checkIsActive(BookConst.PAGE_GOD_EQUIP, tid);
  }
}
