import type { AttVo } from '#core/role/AttVo';
import { toAttList, toSortedAttList } from '#core/role/attributes';
import { PropsVo } from '#items/PropsVo';
import {
  type AttrSocketVo,
  BagType,
  type PropBagSocketVo,
  type SubGeneralInfoSocketVo,
  type SubGeneralPreInfoSocketVo,
} from '#protocol';
import { SubMasterSkillTable } from '../growth/SubMasterSkillTable';
import { SubMasterConfigVo } from './SubMasterConfigVo';
import { SubMasterManager } from './SubMasterManager';

/** One sub-general: the player's own, another player's, or a preview that has only its template. */
export class SubMasterVo extends SubMasterConfigVo {
  /** 0 for a preview. */
  id = 0;
  /** The general that carries it; 0 while it is free. */
  generald = 0;
  level = 0;
  exp = 0;
  maxExp = 0;
  /** The highest level that it can reach now. */
  maxLvllimit = 0;
  awakenLv = 0;
  /** Not yet spent. */
  skillPoint = 0;
  useSkillPoint = 0;
  isMySelf = true;
  /** Only the id, the template, the general and the two levels are known. */
  isPreData = true;
  bagType: BagType = BagType.NONE;
  /** Only of others' sub-generals: what the player's own wear is in `SubRoleEquipManager`. */
  equipList: readonly PropsVo[] = [];
  nextUpLvAttAddList: readonly AttVo[] = [];
  nextAwakenAttAddList: readonly AttVo[] = [];
  private gSkillLvDic: ReadonlyMap<number, number> = new Map();

  override get tid(): number {
    return this.gTid;
  }

  /** Copies the template, and throws without one. */
  override set tid(tid: number) {
    this.gTid = tid;
    const template = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
    if (!template) throw new Error(`找不到副将id:${this.id}，模板tid：${tid}`);
    this.setConfigData(template);
  }

  /** The name with its level, as markup. */
  get fullName(): string {
    return this.inQualityColor(this.level > 0 ? `${this.name}+${this.level}` : this.name);
  }

  setConfigData({ tid, name, masterType, color, skillList, maxSkillPoint, attList, attDic }: SubMasterConfigVo): this {
    this.gTid = tid;
    return Object.assign(this, { name, masterType, color, skillList, maxSkillPoint, attList, attDic });
  }

  parsePreData(info: SubGeneralPreInfoSocketVo | SubGeneralInfoSocketVo, isMySelf = true): this {
    this.isMySelf = isMySelf;
    this.id = info.id;
    // A full record would lose its own attributes to the template's.
    if (this.isPreData || info.tid !== this.tid) this.tid = info.tid;
    this.generald = info.generalId;
    this.level = info.level.value;
    this.awakenLv = info.awake.value;
    return this;
  }

  parseData(info: SubGeneralInfoSocketVo, isMySelf = true): this {
    this.parsePreData(info, isMySelf);
    this.isPreData = false;
    this.exp = info.exp;
    this.maxExp = info.maxExp;
    this.skillPoint = info.skillPoint;
    this.maxLvllimit = info.subGeneralLevelLimit.value;
    this.bagType = bagTypeOf(this.generald);
    this.equipList = isMySelf ? [] : info.equipList.map(toOthersItem);
    this.gSkillLvDic = new Map(info.skillList.map(({ skillId, level }) => [skillId, level.value]));
    this.useSkillPoint = pointsSpentOn(this.gSkillLvDic);
    this.setAttList(info.attrList);
    this.setNextUpLvAddAtt(info.levelAttrList);
    this.setNextAwakenAddAtt(info.awakeAttrList);
    return this;
  }

  /** Lists and maps are shared: they are replaced, never changed. */
  clone(): SubMasterVo {
    return Object.assign(new SubMasterVo(), this);
  }

  /** A copy that another general carries; 0: nobody. */
  carriedBy(generald: number): SubMasterVo {
    return Object.assign(this.clone(), { generald, bagType: bagTypeOf(generald) });
  }

  setAttList(attributes: readonly AttrSocketVo[]): void {
    this.useAttributes(toAttList(attributes));
  }

  setNextUpLvAddAtt(gains: readonly AttrSocketVo[]): void {
    this.nextUpLvAttAddList = toSortedAttList(gains);
  }

  setNextAwakenAddAtt(gains: readonly AttrSocketVo[]): void {
    this.nextAwakenAttAddList = toSortedAttList(gains);
  }

  getAttValue(key: number): number {
    return this.attDic.get(key) ?? 0;
  }

  /** 0 when it is not learned. */
  override getSkillLvById(skillId: number): number {
    return this.gSkillLvDic.get(skillId) ?? 0;
  }
}

const bagTypeOf = (generald: number) => (generald > 0 ? BagType.MASTER : BagType.BAG);

function toOthersItem(info: PropBagSocketVo): PropsVo {
  return Object.assign(new PropsVo().setPropBagMsgData(info), { isMaster: false, isMySelf: false });
}

function pointsSpentOn(skillLevels: ReadonlyMap<number, number>): number {
  let points = 0;
  for (const [skillId, reached] of skillLevels) {
    const skill = SubMasterSkillTable.getInstance().get(skillId);
    for (let level = 1; skill && level <= reached; level++) points += skill.getMaterialNum(level);
  }
  return points;
}
