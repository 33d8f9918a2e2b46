import { raw } from '#core/config/raw';
import { DrawPoolVo } from './DrawPoolVo';

const readRow = raw.record({
  name: raw.text,
  material: raw.number,
  once_num: raw.number,
  pub_list: raw.list(raw.number),
});

/** One general type that the super pub of either family draws for. */
export class SuperPubConfigVo extends DrawPoolVo {
  readonly type: number;
  readonly typeName: string;

  constructor(type: number, source: unknown) {
    const row = readRow(source, String(type));
    super(row.material, row.once_num, row.pub_list);
    this.type = type;
    this.typeName = row.name;
  }
}

/** One goods of a score shop: `num` of the item `tid` for `score`. */
export interface SuperPubScoreAwardConfigVo {
  readonly tid: number;
  readonly num: number;
  readonly score: number;
  readonly color: number;
}

/** The score shop of one general type. */
export interface SuperPubScoreConfigVo {
  readonly type: number;
  readonly typeName: string;
  /** The dearest first, and at one price the best quality. */
  readonly propsList: readonly SuperPubScoreAwardConfigVo[];
}
