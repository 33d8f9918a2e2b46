import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { FirstPayState } from '#protocol';

/** The award for the day's first payment. */
export class DailyFirstPayManager extends Emitter {
  static readonly REQ_GET_AWARD = eventType('REQ_GET_AWARD');
  static readonly FLAG_VALUE_CHANGE = eventType('flag_change');

  /** A `FirstPayState`; none before the first message. */
  state: number | undefined;
  awardList: readonly PropsVo[] = [];
  private gIsFirst = true;

  static getInstance(): DailyFirstPayManager {
    return singleton(DailyFirstPayManager);
  }

  /** The panel has not been seen in this run. */
  get isFirst(): boolean {
    return this.gIsFirst;
  }

  set isFirst(value: boolean) {
    if (value === this.gIsFirst) return;
    this.gIsFirst = value;
    this.emit(DailyFirstPayManager.FLAG_VALUE_CHANGE);
  }

  get isFlag(): boolean {
    return this.state === FirstPayState.CanRec || (this.state !== FirstPayState.HasRec && this.isFirst);
  }
}
