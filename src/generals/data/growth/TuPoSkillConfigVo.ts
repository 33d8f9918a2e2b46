import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import type { TableRow } from '../tables';

/** A skill that a break-through grants and silver raises. */
export class TuPoSkillConfigVo {
  readonly name: string;
  /** The break-through level that opens it. */
  readonly tuPoLv: number;
  readonly materialTid: number;
  /** A level-up costs this times the level. */
  readonly materialNum: number;
  /** With places for the values. */
  readonly des: string;
  /** 1: the value is in hundredths of a per cent. */
  readonly numType: number;
  readonly baseNum: number;
  /** What each level adds to `baseNum`. */
  readonly showNum: number;
  /** What each level adds to the general. */
  readonly attList: readonly AttVo[];

  constructor(
    readonly tid: number,
    row: TableRow<'tupo_skill'>,
  ) {
    this.name = row.name;
    this.tuPoLv = row.tupo_lvl;
    this.materialTid = row.item;
    this.materialNum = row.num;
    this.des = row.dec;
    this.numType = row.num_type;
    this.baseNum = row.base_num;
    this.showNum = row.show_num;
    this.attList = row.lvl_attr.map(({ key, value }) => new AttVo(key, value)).sort(AttrConst.sortAtt);
  }

  /** The values for the places of `des`, as the player reads them. */
  getValuesAt(level: number): string[] {
    if (this.attList.length > 0) return this.attList.map(({ key, value }) => new AttVo(key, value * level).valueStr);
    const value = this.baseNum + this.showNum * level;
    return [this.numType === 1 ? `${value / 100}%` : String(value)];
  }
}
