import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '../shared/AwardUtil';

const readRow = raw.record({
  type: raw.number,
  type_name: raw.text,
  type2: raw.number,
  type2_name: raw.text,
  name: raw.text,
  amount: raw.number,
  award: readAwards,
  des: raw.text,
  achievement: raw.number,
  target_id: raw.list(raw.number),
});

/** One row of the achievement table. */
export class AchieveConfigVo {
  id = 0;
  type = 0;
  typeName = '';
  subType = 0;
  subTypeName = '';
  /** Marked-up text, as `des` is. */
  achieveName = '';
  /** The count that completes it. */
  amount = 0;
  des = '';
  achieveType = 0;
  /** For the city-map kind, the first is a region. */
  achieveIdList: readonly number[] = [];

  private entries: readonly AwardEntry[] = [];
  private items: readonly PropsVo[] | undefined;

  /** Made on the first reading, so that the pack may hold the item table after this one. */
  get award(): readonly PropsVo[] {
    this.items ??= AwardUtil.toItems(this.entries);
    return this.items;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.type = row.type;
    this.typeName = row.type_name;
    this.subType = row.type2;
    this.subTypeName = row.type2_name;
    this.achieveName = row.name;
    this.amount = row.amount;
    this.entries = row.award;
    this.des = row.des;
    this.achieveType = row.achievement;
    this.achieveIdList = row.target_id;
    return this;
  }
}
