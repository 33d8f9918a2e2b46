/*
 * Chooses page number, section class and sub type for the mounts; filling and lighting are left to
 * the base classes.
 */
import { PropsEquipSubType } from '#protocol';
import { BookConst } from '../BookConst';
import { BookHorseItem } from '../sections/BookHorseItem';
import { BookItemPageBase } from './BookItemPageBase';

/** The book's page of mounts. */
export class BookHorseView extends BookItemPageBase {
  constructor() {
    super(BookConst.PAGE_HORSE, BookHorseItem, PropsEquipSubType.HORSE);
  }
}
