/*
 * Gives each page of the book a named way in: calling an entry emits `OPEN_BOOK_PANEL` with the
 * page number, and `BookController` shows the panel there.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BookConst } from './BookConst';

const onPage = (page: number) => () => GameDispatcher.getInstance().emit(EventName.OPEN_BOOK_PANEL, { page });

export const bookScreens: Feature['screens'] = {
  book: onPage(BookConst.PAGE_MASTER),
  bookSubGenerals: onPage(BookConst.PAGE_SUB_MASTER),
  bookMounts: onPage(BookConst.PAGE_HORSE),
  bookGodEquip: onPage(BookConst.PAGE_GOD_EQUIP),
  bookGodCloth: onPage(BookConst.PAGE_GOD_CLOTH),
};
