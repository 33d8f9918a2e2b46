/*
 * Hands the item page what it needs for god armour: the number to ask under, the section class and
 * the sub type to list.
 */
import { PropsEquipSubType } from '#protocol';
import { BookConst } from '../BookConst';
import { BookGodClothItem } from '../sections/BookGodClothItem';
import { BookItemPageBase } from './BookItemPageBase';

/** The book's page of god armour. */
export class BookGodClothView extends BookItemPageBase {
  constructor() {
    super(BookConst.PAGE_GOD_CLOTH, BookGodClothItem, PropsEquipSubType.GOD_CLOTH);
  }
}
