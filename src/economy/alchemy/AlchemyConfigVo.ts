import { raw } from '#core/config/raw';

const readRow = raw.record({
  tid: raw.number,
  num: raw.number,
  material: raw.list(raw.record({ tid: raw.number, count: raw.number })),
});

/** One recipe: a row of the table `alchemy`. */
export class AlchemyConfigVo {
  /** The product, and how many of it one make gives. */
  readonly tid: number;
  readonly num: number;
  /** What one make takes. */
  readonly material: readonly { tid: number; count: number }[];

  constructor(id: number, row: unknown) {
    const { tid, num, material } = readRow(row, String(id));
    this.tid = tid;
    this.num = num;
    this.material = material;
  }
}
