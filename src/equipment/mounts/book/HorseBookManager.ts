import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_RIDE_MANUAL } from '#protocol';

/** The mount templates that the server last called collected, for the book page of the mount window. */
export class HorseBookManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The page asks for the list. */
  static readonly BOOK_REQ = eventType('BOOK_REQ');

  private collected: readonly number[] = [];

  static getInstance(): HorseBookManager {
    return singleton(HorseBookManager);
  }

  parseMsgData({ rideTidList }: M_RIDE_MANUAL): void {
    this.collected = rideTidList;
    this.emit(HorseBookManager.UPDATE_DATA);
  }

  checkEquipIsActive(tid: number): boolean {
    return this.collected.includes(tid);
  }
}
