import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import type { AttVo } from '#core/role/AttVo';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import {
  type FormationInfoSocketVo,
  type GeneralInfoSocketVo,
  type GeneralPreInfoSocketVo,
  type GeneralTrainInfoSocketVo,
  PropsEquipSubType,
  type TroopInfoSocketVo,
} from '#protocol';
import { MasterGrowthTables } from './growth/MasterGrowthTables';
import { MasterXiuLianVo } from './growth/MasterXiuLianVo';
import { MaterialSelections } from './growth/MaterialSelections';
import { UpQualityManager } from './growth/UpQualityManager';
import type { MasterConfigVo } from './MasterConfigVo';
import { MasterTemplates } from './MasterTemplates';
import { MasterVo } from './MasterVo';
import { compareGenerals, listByType } from './ordering';

/** Generals were added (1) or removed (2). */
export type MasterUpdate = { type: 1; list: MasterVo[] } | { type: 2; list: number[] };

const { WEAPON, CLOTH, JADE, BOOK } = PropsEquipSubType;

/** By colour, from white. */
const PILL_CAPS = [
  SysParamConst.SHU_XING_DAN_MAX_WHITE,
  SysParamConst.SHU_XING_DAN_MAX_GREEN,
  SysParamConst.SHU_XING_DAN_MAX_BLUE,
  SysParamConst.SHU_XING_DAN_MAX_PURE,
  SysParamConst.SHU_XING_DAN_MAX_ORANGE,
  SysParamConst.SHU_XING_DAN_MAX_RED,
];

/** Owns the player's generals, and is the door to the tables of their templates. */
export class MasterManager extends Emitter {
  /** The item id of the attribute pill. */
  static readonly SHU_XIN_TID = 110030;

  /** A whole roster has arrived, at login or after a reconnect; every record is new. */
  static readonly MASTER_LIST_INIT = eventType('MASTER_LIST_INIT');
  /** Records as they came. The store of worn items hears them first, before all views. */
  static readonly FULL_RECORDS = eventType<GeneralInfoSocketVo[]>('FULL_RECORDS');
  /** The red dots and the store of worn items follow the roster by this. */
  static readonly EVENT_MASTER_UPDATE = eventType<MasterUpdate>('EVENT_MASTER_UPDATE');
  /** Anybody raises it with a template id to have its attributes fetched; one of the next two follows, or both. */
  static readonly GET_MASTER_CONFIG_ATTR_DATA = eventType<number>('GET_MASTER_CONFIG_ATTR_DATA');
  static readonly GET_MASTER_CONFIG_ATTR_DATA_COPLETE = eventType<MasterConfigVo>(
    'GET_MASTER_CONFIG_ATTR_DATA_COPLETE',
  );
  static readonly GET_MONSTER_CONFIG_ATTR_DATA_COPLETE = eventType<MasterVo>('GET_MONSTER_CONFIG_ATTR_DATA_COPLETE');
  static readonly UPDATE_AWAKEN = eventType<{ masterId: number }>('UPDATE_AWAKEN');
  /** A promotion, and what it gained, under the shown keys. */
  static readonly UPDATE_OFFICER = eventType<{ masterId: number; gains: AttVo[] }>('UPDATE_OFFICER');
  static readonly UPDATE_OFFICER_EXP = eventType<{ masterId: number }>('UPDATE_OFFICER_EXP');
  static readonly UPDATE_FETTER = eventType<{ masterId: number; fetterId: number; level: number }>('UPDATE_FETTER');

  /** The general kept for the general panel. */
  showMasterId = 0;
  /** The general of the officer panel. */
  officerId = 0;
  /** The general or sub-general for whom the equipment pick list is open. */
  loadEquipId = 0;
  /** The kinds of a general's ordinary equipment slots. */
  readonly equipTypeList: readonly number[] = [WEAPON, CLOTH, JADE, BOOK];
  /** The generals ticked in the open picker of awakening material. */
  awakenMasterIdlist: number[] = [];
  /** For `sort`: the standard order of generals, the best first. */
  readonly sortTabListFunc = compareGenerals;

  readonly templates = new MasterTemplates((tid) => this.emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA, tid));
  /** Nothing for an unknown template; in a debug build a mistyped id throws. */
  readonly getMasterConfigVo = this.templates.getConfig;
  readonly getAllMasterConfigVo = this.templates.getAllConfigs;
  /** For a template that borrows another's row: the lender, as `tid`. */
  readonly getMasterTidConfigVo = this.templates.getDerivedRow;
  /** One shared record for each template; the server fills it soon after the first call. */
  readonly getMonsterVo = this.templates.getMonster;

  // All by template id, and level where there is one.
  readonly growth = new MasterGrowthTables();
  readonly getMasterStepUpConfigVo = this.growth.stepUps.getRow;
  readonly getMasterAwakenConfigVo = this.growth.awakenings.getRow;
  readonly getMasterMaxAwakenLvl = this.growth.awakenings.getMaxLevel;
  readonly checkIsCanAwaken = this.growth.awakenings.hasRows;
  readonly getAwakenSkillIdList = this.growth.getAwakenSkills;
  readonly getAwakenSkillDesList = this.growth.getAwakenLines;
  readonly getFormatStr = this.growth.getSeparator;
  readonly getAwakenDebrisTid = this.growth.getDebrisTid;
  readonly getMasterOfficerConfigVo = this.growth.officers.getRow;
  readonly getMasterOfficerConfigVoList = this.growth.officers.getRows;

  private readonly awakenMaterial = new MaterialSelections();
  readonly getAwakenMaterialDic = this.awakenMaterial.getOne;
  readonly getAllAwakenMaterialDic = this.awakenMaterial.getAll;

  private readonly roster = new Map<number, MasterVo>();
  private hasRoster = false;
  private readonly trainings = new Map<number, MasterXiuLianVo[]>();
  private readonly attrsBeforeGrowth = new Map<number, readonly AttVo[]>();
  private readonly bus = GameDispatcher.getInstance();

  static getInstance(): MasterManager {
    return singleton(MasterManager);
  }

  get masterListLen(): number {
    return this.roster.size;
  }

  /** 0 without generals. */
  get maxLvGeneralId(): number {
    return this.getMasterList().sort((a, b) => b.level - a.level)[0]?.id ?? 0;
  }

  getMasterVoById(id: number): MasterVo | undefined {
    return this.roster.get(id);
  }

  getMasterDic(): ReadonlyMap<number, MasterVo> {
    return this.roster;
  }

  /** In order of arrival. */
  getMasterList(): MasterVo[] {
    return [...this.roster.values()];
  }

  /** Those of a `MasterTabType`, in the standard order. */
  getMasterListByType(type: number): MasterVo[] {
    return listByType(this.roster.values(), type).sort(compareGenerals);
  }

  getMasterListByTid(tid: number): MasterVo[] {
    return this.getMasterList().filter((general) => general.tid === tid);
  }

  getIdListByTid(tid: number): number[] {
    return this.getMasterListByTid(tid).map(({ id }) => id);
  }

  /** With type 1, the strongest general of a template, or also of what quality-up makes of it; else -1. */
  getIdByTidAndType(tid: number, type: number, alsoTargetTid = false): number {
    if (type !== 1) return -1;
    const tids = new Set([tid, alsoTargetTid ? UpQualityManager.getInstance().getTargetTidByBaseTid(tid) : tid]);
    return [...tids].flatMap((each) => this.getMasterListByTid(each)).sort((a, b) => b.power - a.power)[0]?.id ?? -1;
  }

  /** The general who stands for a template: the first copy, whose id is the template's, or else the strongest. */
  getOwnedByTid(tid: number): MasterVo | undefined {
    return this.roster.get(tid) ?? this.roster.get(this.getIdByTidAndType(tid, 1, true));
  }

  /** Its template has step-up rows at all. */
  checkIsCanStepUp(masterId: number): boolean {
    return this.growth.stepUps.hasRows(this.roster.get(masterId)?.tid ?? 0);
  }

  checkCanXiuLian(tid: number): boolean {
    return this.getMasterConfigVo(tid)?.canXiuLian ?? false;
  }

  getMasterSpeakStr(tid: number, isAttacker: boolean): string {
    return this.getMasterConfigVo(tid)?.getSpeech(isAttacker) ?? '';
  }

  /** How many attribute pills a general of a colour can take. */
  getShuXingDanUseMaxNum(color: number): number {
    return SysParamManager.numberOf(PILL_CAPS[color - 1] ?? PILL_CAPS[0]);
  }

  getMasterXiuLianList(masterId: number): readonly MasterXiuLianVo[] | undefined {
    return this.trainings.get(masterId);
  }

  resetAwakenMaterialDic(masterId: number): void {
    this.awakenMaterial.reset(masterId);
    this.awakenMasterIdlist = [];
  }

  /** Remembers the attributes before a growth request, for its success panel. */
  setCurAttrData(masterId: number, attList: readonly AttVo[]): void {
    this.attrsBeforeGrowth.set(masterId, [...attList]);
  }

  getCurAttrData(masterId: number): readonly AttVo[] | undefined {
    return this.attrsBeforeGrowth.get(masterId);
  }

  setPreRoster(infos: readonly GeneralPreInfoSocketVo[]): void {
    this.replaceRoster(infos.map((info) => MasterVo.fromPreData(info)));
    this.emit(MasterManager.MASTER_LIST_INIT);
  }

  setFullRoster(infos: GeneralInfoSocketVo[]): void {
    this.replaceRoster(infos.map((info) => MasterVo.fromData(info)));
    this.emit(MasterManager.FULL_RECORDS, infos);
    this.emit(MasterManager.MASTER_LIST_INIT);
  }

  addMasterMsg(infos: readonly GeneralInfoSocketVo[]): void {
    if (!this.mayChangeRoster('收到新增武将数据，但未收到武将初始化数据')) return;
    const list = infos.map((info) => MasterVo.fromData(info));
    for (const general of list) this.roster.set(general.id, general);
    this.emit(MasterManager.EVENT_MASTER_UPDATE, { type: 1, list });
  }

  delMasterMsg(ids: number[]): void {
    if (!this.mayChangeRoster('收到删除武将数据，但未收到武将初始化数据')) return;
    for (const id of ids) this.roster.delete(id);
    this.awakenMasterIdlist = this.awakenMasterIdlist.filter((id) => !ids.includes(id));
    if (this.awakenMaterial.drop(ids)) this.bus.emit(EventName.UPDATE_AWAKEN_MATERIAL);
    UpQualityManager.getInstance().dropMaterial(ids);
    this.emit(MasterManager.EVENT_MASTER_UPDATE, { type: 2, list: ids });
  }

  updateMasterDataMsg(masterId: number, info: GeneralInfoSocketVo): void {
    this.hasRoster = true;
    this.roster.set(masterId, MasterVo.fromData(info));
    this.emit(MasterManager.FULL_RECORDS, [info]);
    this.bus.emit(EventName.UPDATE_MASTER_ATTR, { masterId });
  }

  updateMasterLvExpMsg(masterId: number, level: number, exp: number, maxExp: number): void {
    const general = this.roster.get(masterId);
    if (!general) return;
    general.exp = exp;
    const oldValue = general.level;
    if (level !== oldValue) {
      this.bus.emit(EventName.UPDATE_MASTER_SPECIAL_lVLUP, { masterId, curLevel: level });
      general.level = level;
      general.maxExp = maxExp;
      this.bus.emit(EventName.CHANGE_MASTER_LVL, { masterId, oldValue });
    }
    this.bus.emit(EventName.CHANGE_MASTER_EXP, { masterId });
  }

  updateTroopLearnMsg(masterId: number, info: TroopInfoSocketVo): void {
    this.updateTroopUseMsg(masterId, [info], info.id.value);
  }

  updateTroopUseMsg(masterId: number, infos: readonly TroopInfoSocketVo[], id?: number): void {
    const general = this.roster.get(masterId);
    for (const info of infos) general?.putTroop(info);
    if (general) this.bus.emit(EventName.UPDATE_MASTER_TROOP_DATA, { masterId, id });
  }

  updateFormationLearnMsg(masterId: number, info: FormationInfoSocketVo): void {
    this.updateFormationUseMsg(masterId, [info], info.id.value);
  }

  updateFormationUseMsg(masterId: number, infos: readonly FormationInfoSocketVo[], id?: number): void {
    const general = this.roster.get(masterId);
    for (const info of infos) general?.putFormation(info);
    if (general) this.bus.emit(EventName.UPDATE_MASTER_FORMATION_DATA, { masterId, id });
  }

  updateMasterXiuLianDataMsg(masterId: number, infos: readonly GeneralTrainInfoSocketVo[]): void {
    const isUpdate = this.trainings.has(masterId);
    const list = infos.map((info) => new MasterXiuLianVo(info));
    this.trainings.set(masterId, list);
    this.bus.emit(EventName.UPDATE_MASTER_XIULIAN_DATA, { masterId, isUpdate });
  }

  /** Those who left while the player was away are removed like any other. */
  private replaceRoster(generals: MasterVo[]): void {
    const before = [...this.roster.keys()];
    this.hasRoster = true;
    this.roster.clear();
    for (const general of generals) this.roster.set(general.id, general);
    const gone = before.filter((id) => !this.roster.has(id));
    if (gone.length > 0) this.delMasterMsg(gone);
  }

  private mayChangeRoster(complaint: string): boolean {
    if (this.templates.isParsed && !this.hasRoster) log.warn(complaint);
    return this.templates.isParsed && this.hasRoster;
  }
}
