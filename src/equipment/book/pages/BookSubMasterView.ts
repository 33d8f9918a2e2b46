/*
 * Supplies the roster page with sub-generals. `BookManager` applies the same rule of colour, type
 * and `bookShow` as for the generals, only to the templates of the other roster.
 */
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { BookSubMasterItem } from '../sections/BookSubMasterItem';
import { BookRosterPageBase } from './BookRosterPageBase';

/** The book's page of sub-generals. */
export class BookSubMasterView extends BookRosterPageBase<SubMasterConfigVo> {
  constructor() {
    super(BookConst.PAGE_SUB_MASTER, BookSubMasterItem);
  }

  protected templatesOf(color: number, type: number): SubMasterConfigVo[] {
    return BookManager.getInstance().getSubMasterList(color, type);
  }
}
