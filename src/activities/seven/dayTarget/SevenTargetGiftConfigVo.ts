/*
 * Turns a row of a gift table into the gift that the window offers, with its day, VIP level, both
 * prices and awards. The row is read through a declared shape before any field is set, and
 * `setData` returns the object so that it can be chained to the constructor. The awards stay raw
 * entries until `awardList` converts them, anew at each reading.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '#welfare/shared/AwardUtil';

const readRow = raw.record({
  day: raw.number,
  name: raw.text,
  des: raw.text,
  vip: raw.number,
  past_value: raw.number,
  now_value: raw.number,
  day_award: readAwards,
});

/** The gift that one of the first days sells. */
export class SevenTargetGiftConfigVo {
  id = 0;
  day = 0;
  /** No tab of targets has it. */
  readonly tabType = -1;
  tabName = '';
  des = '';
  vipLvl = 0;
  /** In gold. */
  oldPrice = 0;
  nowPrice = 0;
  private entries: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return AwardUtil.toItems(this.entries);
  }

  setData(id: number, source: unknown): this {
    const row = readRow(source, String(id));
    this.id = id;
    this.day = row.day;
    this.tabName = row.name;
    this.des = row.des;
    this.vipLvl = row.vip;
    this.oldPrice = row.past_value;
    this.nowPrice = row.now_value;
    this.entries = row.day_award;
    return this;
  }
}
