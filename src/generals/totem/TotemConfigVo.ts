import { raw } from '#core/config/raw';

const readRow = raw.record({
  name: raw.text,
  figure: raw.number,
  material_tid: raw.number,
  material_num: raw.number,
  totem_attr: raw.list(raw.record({ key: raw.number, value: raw.number, show: raw.text })),
});

/** One bonus of a star; `dec` is what the player reads. */
export interface TotemAttrConfigVo {
  readonly key: number;
  readonly value: number;
  readonly dec: string;
}

/** One star of the totem. */
export class TotemConfigVo {
  readonly name: string;
  /** For `UrlManager.getTotemFigureUrl`. */
  readonly figure: number;
  /** The currency that reaches this star, and how much of it. */
  readonly consumeTid: number;
  readonly consumeCount: number;
  readonly attrList: readonly TotemAttrConfigVo[];

  constructor(
    readonly star: number,
    source: unknown,
  ) {
    const row = readRow(source, String(star));
    this.name = row.name;
    this.figure = row.figure;
    this.consumeTid = row.material_tid;
    this.consumeCount = row.material_num;
    this.attrList = row.totem_attr.map(({ key, value, show }) => ({ key, value, dec: show }));
  }
}
