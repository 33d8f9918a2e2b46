import { log } from '#core/lib/log';
import { PropsVo } from '#items/PropsVo';
import {
  BagType,
  type BattleMasterDataSocketVo,
  type FormationInfoSocketVo,
  type GeneralInfoSocketVo,
  type GeneralPreInfoSocketVo,
  type PropBagSocketVo,
  type SubGeneralInfoSocketVo,
  type TroopInfoSocketVo,
} from '#protocol';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { AdviserManager } from './growth/AdviserManager';
import { UpQualityManager } from './growth/UpQualityManager';
import { MasterAttributesBase } from './MasterAttributesBase';
import type { MasterConfigVo } from './MasterConfigVo';
import { MasterFetterVo } from './MasterFetterVo';
import { MasterManager } from './MasterManager';
import { FormationLearnVo } from './troops/FormationLearnVo';
import { NO_SLOT, nextFreeSlot, putSlot } from './troops/slots';
import { TroopLearnVo } from './troops/TroopLearnVo';

/**
 * One general: the player's own, another player's, a preview of a template or a battle copy. The roster replaces its
 * records whenever a full one arrives, so keep the `id` and look the general up again on `UPDATE_MASTER_ATTR`.
 */
export class MasterVo extends MasterAttributesBase {
  id = 0;
  /** The template; several generals may share one. */
  tid = 0;
  isMySelf = true;
  /** Only the summary is known; `REQ_MASTER_DETAIL_DATA` fetches the rest. */
  isPreData = true;
  /** Of a battle copy: 1 while it is alive. */
  battleState = 0;

  // From the template.
  name = '';
  sex = 0;
  camp = 0;
  masterType = 0;
  color = 0;
  clothModel = 0;
  horseModel = 0;
  weaponModel = 0;
  pic = 0;
  head = 0;
  skillList: readonly { id: number }[] = [];
  awakeSkill = 0;
  defaultSkill = 0;
  enemy_soldierNum = 0;
  /** The template's, until a slot is in use. */
  curTroopId = 0;
  curFormationId = 0;

  level = 0;
  exp = 0;
  maxExp = 0;
  power = 0;
  /** The quality-up step. */
  colorLvl = 0;
  stepLvl = 0;
  awakenLv = 0;
  /** The break-through level. */
  tuPoLv = 0;
  adviserLvl = 0;
  officerLv = 0;
  /** The merit gathered towards the next rank. */
  officerExp = 0;
  loyalty = 0;
  position = 0;
  /** Attribute pills used. */
  useNum = 0;
  /** The level cap. */
  maxLvllimit = 0;
  /** The awaken level needed before the general levels further. */
  lvlUpLimit = 0;

  fetterList: MasterFetterVo[] = [];
  /** Only of others' generals: what the player's own wear is in `RoleEquipManager`. */
  equipList: PropsVo[] = [];
  /** Skill ids by slot. */
  activeSkillList: number[] = [];
  /** Levels by break-through skill id. */
  tuPoSkillLvDic = new Map<number, number>();
  subMasterVo: SubMasterVo | undefined;

  /** In no particular order: find a slot by its `pos`. */
  hasTroopList: TroopLearnVo[] = [];
  hasFormationList: FormationLearnVo[] = [];
  curTroopLearnVo: TroopLearnVo | undefined;
  curFormationLearnVo: FormationLearnVo | undefined;

  // The marks of the pre-battle lists.
  isSelected = false;
  battleType = 0;
  cityId = 0;

  static fromData(info: GeneralInfoSocketVo, isMySelf = true): MasterVo {
    const general = new MasterVo();
    general.setData(info, isMySelf);
    return general;
  }

  static fromPreData(info: GeneralPreInfoSocketVo, isMySelf = true): MasterVo {
    const general = new MasterVo();
    general.setPreData(info, isMySelf);
    return general;
  }

  /** A general that nobody owns, to show a template. */
  static fromConfig(config: MasterConfigVo): MasterVo {
    const general = new MasterVo();
    general.setConfigData(config);
    return general;
  }

  get colorName(): string {
    return this.colored(this.name);
  }

  /** With the step-up level. */
  get fullName(): string {
    return this.colored(this.stepLvl > 0 ? `${this.name}+${this.stepLvl}` : this.name);
  }

  get starLvl(): number {
    return this.awakenLv;
  }

  /** Empty without a rank. */
  get officerName(): string {
    return MasterManager.getInstance().getMasterOfficerConfigVo(this.tid, this.officerLv)?.name ?? '';
  }

  /** The same for a general before and after quality-up gave it another template. */
  get baseMasterTid(): number {
    return UpQualityManager.getInstance().getBaseTidByTargetTid(this.tid);
  }

  /** The slot to learn next; -1 when none is left, or none is known yet. */
  get nextTroopLearnPos(): number {
    return this.isPreData ? NO_SLOT : nextFreeSlot(this.hasTroopList);
  }

  get nextFormationLearnPos(): number {
    return this.isPreData ? NO_SLOT : nextFreeSlot(this.hasFormationList);
  }

  /** The skill of the general's adviser level; 0 for none. */
  getShowAdviserSkill(): number {
    const tid = MasterManager.getInstance().getAllMasterConfigVo().get(this.tid)?.baseTid ?? this.tid;
    return AdviserManager.getInstance().getShownSkill(tid, this.adviserLvl);
  }

  getTroopByPos(pos: number): TroopLearnVo | undefined {
    return this.hasTroopList.find((slot) => slot.pos === pos);
  }

  getFormationByPos(pos: number): FormationLearnVo | undefined {
    return this.hasFormationList.find((slot) => slot.pos === pos);
  }

  /** A "before" picture: levels and attributes stay as they are now. It shares fetters, slots and items. */
  clone(): MasterVo {
    const copy = Object.assign(new MasterVo(), this);
    copy.attDic = new Map(this.attDic);
    copy.tuPoSkillLvDic = new Map(this.tuPoSkillLvDic);
    return copy;
  }

  setConfigData(config: MasterConfigVo): void {
    const { tid, name, sex, camp, masterType, color, pic, head, clothModel, horseModel, weaponModel } = config;
    Object.assign(this, { tid, name, sex, camp, masterType, color, pic, head, clothModel, horseModel, weaponModel });
    const { skillList, awakeSkill, defaultSkill, curTroopId, curFormationId, enemy_soldierNum } = config;
    Object.assign(this, { skillList, awakeSkill, defaultSkill, curTroopId, curFormationId, enemy_soldierNum });
  }

  setPreData(info: GeneralPreInfoSocketVo, isMySelf = true): void {
    this.isMySelf = isMySelf;
    this.level = info.level.value;
    this.stepLvl = info.upgrade.value;
    this.awakenLv = info.awake.value;
    this.colorLvl = info.upQuality.value;
    this.power = info.power;
    this.identify(info.id, info.tid);
  }

  setData(info: GeneralInfoSocketVo, isMySelf = true, subInfo?: SubGeneralInfoSocketVo): void {
    this.isPreData = false;
    this.isMySelf = isMySelf;
    if (!this.identify(info.id, info.tid)) return;
    this.setGrowth(info);
    this.fetterList = info.jbInfo.map((fetter) => new MasterFetterVo(fetter));
    this.equipList = isMySelf ? [] : info.equipList.map(toOthersItem);
    this.activeSkillList = [...info.skillList];
    this.tuPoSkillLvDic = new Map(info.tuopSkillList.map(({ skillId, level }) => [skillId, level.value]));
    this.setSlots(info.troopList, info.formationList);
    this.curStepAttList = [];
    this.nextStepAttAddList = [];
    this.setAttList(info.attrList);
    this.setNextStepAtt(info.upgradeList);
    this.setNextAwakenAddAtt(info.awakeAttrList);
    this.setNextOfficerAddAtt(info.officerAttrList);
    this.setNextTuPoAddAtt(info.tupoAttrList);
    this.subMasterVo = toSubMaster(subInfo, isMySelf);
  }

  setBattleData(info: BattleMasterDataSocketVo): void {
    if (!this.identify(info.generalId, info.tid)) return;
    this.curTroopLearnVo = new TroopLearnVo(info.troop);
    this.curTroopId = this.curTroopLearnVo.id;
    this.curFormationLearnVo = new FormationLearnVo(info.formation);
    this.curFormationId = this.curFormationLearnVo.id;
    this.battleState = info.isAlive.value;
    this.setAttList(info.attrList);
  }

  /** Learns or refreshes one slot. */
  putTroop(info: TroopInfoSocketVo): void {
    const slot = putSlot(this.hasTroopList, info, TroopLearnVo);
    if (!slot.isUsing) return;
    this.curTroopLearnVo = slot;
    this.curTroopId = slot.id;
  }

  putFormation(info: FormationInfoSocketVo): void {
    const slot = putSlot(this.hasFormationList, info, FormationLearnVo);
    if (!slot.isUsing) return;
    this.curFormationLearnVo = slot;
    this.curFormationId = slot.id;
  }

  /** False when no table knows the template. */
  private identify(id: number, tid: number): boolean {
    this.id = id;
    this.tid = tid;
    const config = MasterManager.getInstance().getMasterConfigVo(tid);
    if (config) this.setConfigData(config);
    else log.error('错误----配置表里找不到对应的武将id', `general ${id}, template ${tid}, generals_list.json`);
    return config !== undefined;
  }

  private setGrowth(info: GeneralInfoSocketVo): void {
    this.level = info.level.value;
    this.exp = info.exp;
    this.maxExp = info.expMax;
    this.power = info.power;
    this.colorLvl = info.upQualityStep.value;
    this.stepLvl = info.upgrade.value;
    this.awakenLv = info.awake.value;
    this.tuPoLv = info.tupoLv.value;
    this.adviserLvl = info.counsellorLv.value;
    this.officerLv = info.step.value;
    this.officerExp = info.stepExp;
    this.loyalty = info.loyalty.value;
    this.position = info.position.value;
    this.useNum = info.useNum.value;
    this.maxLvllimit = info.generalLevelLimit.value;
    this.lvlUpLimit = info.generalLevelUpLimit.value;
  }

  private setSlots(troops: readonly TroopInfoSocketVo[], formations: readonly FormationInfoSocketVo[]): void {
    this.hasTroopList = [];
    this.hasFormationList = [];
    this.curTroopLearnVo = undefined;
    this.curFormationLearnVo = undefined;
    for (const troop of troops) this.putTroop(troop);
    for (const formation of formations) this.putFormation(formation);
  }

  /** A display copy may carry the name of a player. */
  private colored(text: string): string {
    return HtmlUtil.quality(HtmlUtil.escape(text), this.color);
  }
}

function toOthersItem(info: PropBagSocketVo): PropsVo {
  const item = new PropsVo();
  item.setPropBagMsgData(info);
  item.bagType = BagType.NONE;
  item.isMySelf = false;
  return item;
}

function toSubMaster(info: SubGeneralInfoSocketVo | undefined, isMySelf: boolean): SubMasterVo | undefined {
  if (!info || info.id <= 0 || info.tid <= 0) return undefined;
  const subMaster = new SubMasterVo();
  subMaster.parseData(info, isMySelf);
  return subMaster;
}
