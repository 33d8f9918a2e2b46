import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import type { CellMark } from './CellMark';

/** What features add to the item cells; they enter it here in `install`. */
export class CellExtras {
  /** Each says for which items it doubles the count that a cell shows. */
  readonly doublings: ((item: PropsVo) => boolean)[] = [];
  readonly marks: CellMark[] = [];

  static getInstance(): CellExtras {
    return singleton(CellExtras);
  }
}
