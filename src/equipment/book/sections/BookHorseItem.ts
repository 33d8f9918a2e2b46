import { BookConst } from '../BookConst';
import { BookManager } from '../BookManager';
import { MountSectionBase } from './MountSectionBase';

/** The mounts of one quality in the collection book. */
export class BookHorseItem extends MountSectionBase {
  protected isCollected(tid: number): boolean {
    return BookManager.getInstance().checkIsActive(BookConst.PAGE_HORSE, tid);
  }
}
