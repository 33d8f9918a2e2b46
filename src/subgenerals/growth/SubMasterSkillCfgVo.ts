import { raw } from '#core/config/raw';
import { AttrConst } from '#core/role/AttrConst';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';
import type { SubMasterConfigVo } from '../roster/SubMasterConfigVo';

const readRow = raw.record({
  name: raw.text,
  active_require: raw.number,
  require_lv: raw.number,
  num: raw.number,
  skill_icon: raw.number,
  dec: raw.text,
  show_num: raw.list(raw.list(raw.number)),
  lvl_attr: readAttList,
});

/** A skill of sub-generals: a row of the table `sub_general_skill`. */
export class SubMasterSkillCfgVo {
  readonly name: string;
  /** It opens when the skill `preTid` has the level `preLv`. */
  readonly preTid: number;
  readonly preLv: number;
  readonly materialNum: number;
  /** For `UrlManager.getSubMasterSkillIconUrl`. */
  readonly icon: number;
  /** With the places {0}, {1}, ... for the values of `attList`, or else of `numList`. */
  readonly des: string;
  /** Each `[kind, base, step]`; kind 1 is in hundredths of a per cent. */
  readonly numList: readonly (readonly number[])[];
  /** What each level gives. */
  readonly attList: readonly AttVo[];

  constructor(
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.name = row.name;
    this.preTid = row.active_require;
    this.preLv = row.require_lv;
    this.materialNum = row.num;
    this.icon = row.skill_icon;
    this.des = row.dec;
    this.numList = row.show_num;
    this.attList = row.lvl_attr.sort(AttrConst.sortAtt);
  }

  /** Whether the skill before it is high enough. */
  isOpenFor(subGeneral: SubMasterConfigVo): boolean {
    return subGeneral.getSkillLvById(this.preTid) >= this.preLv;
  }

  /** The skill points that a level costs. */
  getMaterialNum(_level: number): number {
    return this.materialNum;
  }
}
