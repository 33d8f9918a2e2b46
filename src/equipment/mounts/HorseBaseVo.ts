import { raw } from '#core/config/raw';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';
import { UpQualityManager } from '#generals/data/growth/UpQualityManager';

const readRow = raw.record({
  name: raw.text,
  num_limit: raw.number,
  ride_model: raw.number,
  exclusive_id: raw.list(raw.number),
  exclusive_attr: readAttList,
});

/** A mount template: a row of the table `ride`. */
export class HorseBaseVo {
  readonly name: string;
  /** The cap on its inner pills. */
  readonly danNum: number;
  readonly modelId: number;
  /** What it gives to one of the generals it is made for. */
  readonly attList: readonly AttVo[];
  private readonly ownerTids: readonly number[];
  private baseTids: readonly number[] = [];

  constructor(
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.name = row.name;
    this.danNum = row.num_limit;
    this.modelId = row.ride_model;
    this.attList = row.exclusive_attr;
    this.ownerTids = row.exclusive_id;
  }

  /** The generals it is made for, as templates before quality-up. Worked out late: that table may be read after this. */
  get exclusiveList(): readonly number[] {
    if (this.baseTids.length === 0) {
      const qualities = UpQualityManager.getInstance();
      this.baseTids = [...new Set(this.ownerTids.map((tid) => qualities.getBaseTidByTargetTid(tid)))];
    }
    return this.baseTids;
  }
}
