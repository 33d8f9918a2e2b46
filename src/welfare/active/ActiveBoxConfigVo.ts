/*
 * Reads a row with the cost and award of an activeness box; the award is kept as plain entries and
 * turned into items at each reading.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '../shared/AwardUtil';

const readRow = raw.record({ cost: raw.number, award: readAwards });

/** A box that opens at a number of activeness points. */
export class ActiveBoxConfigVo {
  id = 0;
  cost = 0;
  private award: AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return AwardUtil.toItems(this.award);
  }

  parseData(id: number, row: unknown): this {
    // The id is assigned along with the checked columns, as the row itself does not hold it.
    return Object.assign(this, readRow(row, String(id)), { id });
  }
}
