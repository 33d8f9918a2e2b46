/*
 * Turns a table row into a tier of signed days with its awards.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '../shared/AwardUtil';

const readRow = raw.record({ award: readAwards });

/** The award for a number of signed days. */
export class SignInAwardConfigVo {
  times = 0;
  private entries: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    // Each read converts the entries again, and logs a missing item again.
    return AwardUtil.toItems(this.entries);
  }

  setSata(key: number, data: unknown): this {
    // The row's key is the day count itself.
    this.times = key;
    this.entries = readRow(data, String(key)).award;
    return this;
  }
}
