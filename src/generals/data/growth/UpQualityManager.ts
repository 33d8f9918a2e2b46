import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LevelTable } from '#core/config/LevelTable';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { M_GENERAL_UP_QUALITY, M_GENERAL_UP_QUALITY_PREVIEW } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterVo } from '../MasterVo';
import { SkillManager } from '../skills/SkillManager';
import { masterTables } from '../tables';
import { MaterialSelections } from './MaterialSelections';
import { UpQualityConfigVo } from './UpQualityConfigVo';

/** Views know a reached line by its markup, also where its text has none. */
const REACHED_MARK = HtmlUtil.color('', '#9e8357');

/** Holds the quality-up table, knows which template becomes which, and keeps the generals chosen as material. */
export class UpQualityManager {
  /** The generals ticked in the open picker. */
  upQualityMasterIdlist: number[] = [];
  /** The general as it was when its quality-up was asked for. */
  oldMasterVo: MasterVo | undefined;

  private readonly steps = new LevelTable<UpQualityConfigVo>((row) => row.colorLvl);
  private baseByTarget = new Map<number, number>();
  private readonly material = new MaterialSelections();
  private readonly bus = GameDispatcher.getInstance();

  // By template id, and step.
  readonly getQualityVoByTid = this.steps.getRow;
  readonly getMaxColorLvl = this.steps.getMaxLevel;

  readonly getUpQualityMaterialDic = this.material.getOne;
  readonly getAllUpQualityMaterialDic = this.material.getAll;

  static getInstance(): UpQualityManager {
    return singleton(UpQualityManager);
  }

  parseCOnfig(table: unknown): void {
    this.steps.fill(readTable(table, masterTables.general_evolution), (tid, entry) =>
      entry.general_evolution.map((row) => new UpQualityConfigVo(tid, row)),
    );
    const evolutions = this.steps.getAllRows().filter((row) => row.targetTid !== row.masterTid);
    this.baseByTarget = new Map(evolutions.map((row) => [row.targetTid, row.masterTid]));
  }

  /** An evolved template without rows of its own has those of its base. */
  getQualityListByTid(tid: number): readonly UpQualityConfigVo[] {
    return this.steps.getRows(this.steps.hasRows(tid) ? tid : this.getBaseTidByTargetTid(tid));
  }

  /** The same id for a template that never changes. */
  getTargetTidByBaseTid(tid: number): number {
    return this.steps.getRows(tid).find((row) => row.targetTid !== tid)?.targetTid ?? tid;
  }

  /** The same id for a template that is not an evolved one. */
  getBaseTidByTargetTid(tid: number): number {
    return this.baseByTarget.get(tid) ?? tid;
  }

  /** The skills and effects of all steps, one a line; only those that the general has reached carry markup. */
  getActiveSkillDes(general: MasterVo): string[] {
    const skills = SkillManager.getInstance();
    return this.getQualityListByTid(general.tid).flatMap((row) => {
      const lines = [...row.skillIdList.flatMap((id) => skills.getSkillConfigVo(id)?.dec ?? []), ...row.desList];
      return lines.map((line) => (general.colorLvl < row.colorLvl ? HtmlUtil.removeHtml(line) : REACHED_MARK + line));
    });
  }

  resetUpQualityMaterialDic(masterId: number): void {
    this.material.reset(masterId);
    this.upQualityMasterIdlist = [];
    this.bus.emit(EventName.UPDATE_UPQUALITY_MATERIAL);
  }

  /** These generals have left the roster. */
  dropMaterial(ids: readonly number[]): void {
    this.upQualityMasterIdlist = this.upQualityMasterIdlist.filter((id) => !ids.includes(id));
    if (this.material.drop(ids)) this.bus.emit(EventName.UPDATE_UPQUALITY_MATERIAL);
  }

  updateUpQualityPreData({ generalInfo }: M_GENERAL_UP_QUALITY_PREVIEW): void {
    this.bus.emit(EventName.UPDATE_MASTER_QUALITY_ATTR_DATA, { masterVo: MasterVo.fromData(generalInfo) });
  }

  /** A step has succeeded. The roster gets its new record by a message of its own. */
  finishUpQuality({ id, generalInfo }: M_GENERAL_UP_QUALITY): void {
    // After a reconnect the copy may be missing, or be of another general.
    const before = this.oldMasterVo?.id === id ? this.oldMasterVo : undefined;
    if (before) this.oldMasterVo = undefined;
    this.resetUpQualityMaterialDic(id);
    this.bus.emit(EventName.UPDATE_MASTER_UP_QUALITY, { masterId: id, before, after: MasterVo.fromData(generalInfo) });
  }
}
