/*
 * Supplies the roster page with generals. The section class is given once, while the templates are
 * fetched from `BookManager` for each colour whenever another type is shown.
 */
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { BookMasterItem } from '../sections/BookMasterItem';
import { BookRosterPageBase } from './BookRosterPageBase';

/** The book's page of generals. */
export class BookMasterView extends BookRosterPageBase<MasterConfigVo> {
  constructor() {
    super(BookConst.PAGE_MASTER, BookMasterItem);
  }

  protected templatesOf(color: number, type: number): MasterConfigVo[] {
    return BookManager.getInstance().getMasterList(color, type);
  }
}
