/*
 * Sets up the item page for god equipment with its page number, section class and sub type; the
 * base class does the rest.
 */
import { PropsEquipSubType } from '#protocol';
import { BookConst } from '../BookConst';
import { BookEquipItem } from '../sections/BookEquipItem';
import { BookItemPageBase } from './BookItemPageBase';

/** The book's page of god equipment. */
export class BookEquipView extends BookItemPageBase {
  constructor() {
    super(BookConst.PAGE_GOD_EQUIP, BookEquipItem, PropsEquipSubType.GOD_WEAPON);
  }
}
