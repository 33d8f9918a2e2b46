import { raw } from '#core/config/raw';
import { DrawPoolVo } from './DrawPoolVo';

/** The column that holds the pool, in the generals' tables and in the sub-generals'. */
export type PoolColumn = 'pub_list' | 'sub_pub_list';

const readRow = raw.record({
  type: raw.number,
  name: raw.text,
  free_times: raw.number,
  material: raw.number,
  once_num: raw.number,
  ten_num: raw.number,
  pub_list: raw.list(raw.number),
  sub_pub_list: raw.list(raw.number),
});

/** One pub of either family. */
export class PubConfigVo extends DrawPoolVo {
  readonly id: number;
  /** A `PubType`. */
  readonly type: number;
  readonly name: string;
  readonly freeTimes: number;
  /** Recruit items for a ten-draw. */
  readonly tenNum: number;

  constructor(id: number, source: unknown, poolColumn: PoolColumn) {
    const row = readRow(source, String(id));
    super(row.material, row.once_num, row[poolColumn]);
    this.id = id;
    this.type = row.type;
    this.name = row.name;
    this.freeTimes = row.free_times;
    this.tenNum = row.ten_num;
  }
}

export type SubPubConfigVo = PubConfigVo;

/** A tier of a pub's score awards. */
export interface PubScoreConfigVo {
  readonly scoreId: number;
  /** The points that reach it. */
  readonly score: number;
}
