import type { PropsConfigVo } from '#items/PropsConfigVo';
import { PropsType } from '#protocol';
import { BookManager } from '../BookManager';
import type { BookSectionBase } from '../sections/BookSectionBase';
import { BookPageBase } from './BookPageBase';
import { SectionList } from './SectionList';

const LOOK = { width: 926, height: 486, first: { x: 60, y: 10 }, entryY: 486 };

/** A page of the book for one sub type of equipment; its sections are built once. */
export abstract class BookItemPageBase extends BookPageBase<PropsConfigVo> {
  constructor(page: number, Section: new () => BookSectionBase<PropsConfigVo>, subType: number) {
    super(page);
    this.list = this.add(new SectionList(Section, LOOK), { x: 5, y: 5 });
    this.list.fill((color) => BookManager.getInstance().getPropsList(color, PropsType.EQUIP, [subType]));
  }
}
