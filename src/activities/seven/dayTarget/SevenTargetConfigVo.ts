import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '#welfare/shared/AwardUtil';

const readRow = raw.record({
  day: raw.number,
  show_item: raw.number,
  name: raw.text,
  des: raw.text,
  amount: raw.number,
  tab_type: raw.number,
  ui_code: raw.number,
  type: raw.number,
  target_id: raw.number,
  day_award: readAwards,
});

/** A target of one of the first days. */
export class SevenTargetConfigVo {
  id = 0;
  /** The day of the activity, from 1, that lists it. */
  day = 0;
  /** The item that the day's cell shows. */
  showTid = 0;
  /** The tab of the day, and what that is called. */
  tabType = 0;
  tabName = '';
  des = '';
  targetCount = 0;
  /** The jump code of the screen where it is pursued. */
  uiCode = 0;
  /** What it counts, and the parameter of that. */
  type = 0;
  targetId = 0;
  private entries: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return AwardUtil.toItems(this.entries);
  }

  setData(id: number, source: unknown): this {
    const row = readRow(source, String(id));
    this.id = id;
    this.day = row.day;
    this.showTid = row.show_item;
    this.tabType = row.tab_type;
    this.tabName = row.name;
    this.des = row.des;
    this.targetCount = row.amount;
    this.uiCode = row.ui_code;
    this.type = row.type;
    this.targetId = row.target_id;
    this.entries = row.day_award;
    return this;
  }
}
