import { raw } from '#core/config/raw';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';

const readRow = raw.record({
  step_exp: raw.number,
  name: raw.text,
  color: raw.number,
  figure: raw.number,
  material_tid: raw.number,
  material_num: raw.number,
  treasure_attr: readAttList,
});

/** One step of the treasure. */
export class TreasureConfigVo {
  /** The experience that fills this step. */
  readonly maxExp: number;
  readonly name: string;
  readonly color: number;
  /** For `UrlManager.getTreasureFigureUrl`. */
  readonly figure: number;
  /** The item that one upgrade at this step takes, and how many. */
  readonly consumeTid: number;
  readonly consumeCount: number;
  readonly attrList: readonly AttVo[];

  constructor(
    readonly step: number,
    source: unknown,
  ) {
    const row = readRow(source, String(step));
    this.maxExp = row.step_exp;
    this.name = row.name;
    this.color = row.color;
    this.figure = row.figure;
    this.consumeTid = row.material_tid;
    this.consumeCount = row.material_num;
    this.attrList = row.treasure_attr;
  }
}
