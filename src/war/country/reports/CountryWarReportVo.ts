import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';

const CLAIMED = 1;

/** The report of a battle of the country war. */
export class CountryWarReportVo extends Emitter {
  static readonly CHANGE = eventType('CHANGE');

  /** A server second. */
  time = 0;
  title = '';
  /** A `ReportResult`. */
  result = 0;
  /** 0 until its items are claimed. */
  isGet = 0;
  awardList: readonly PropsVo[] = [];

  claim(): void {
    if (this.isGet === CLAIMED) return;
    this.isGet = CLAIMED;
    this.emit(CountryWarReportVo.CHANGE);
  }
}
