/*
 * Turns the break-through tables into lookups by template id and level, and writes the server's
 * break-through results into the generals that `MasterManager` holds. Each parse method replaces
 * what its lookups read, so the tables must be parsed before descriptions or checks make sense.
 * The message methods change the general first and emit last, because the event carries just an id
 * and listeners go back to the general for the new values.
 */
import { LevelTable } from '#core/config/LevelTable';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import type { AttrSocketVo, M_SKILL_LEVEL_UP } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { MasterManager } from '../MasterManager';
import { mapRows, masterTables } from '../tables';
import { MasterTuPoConfigVo } from './MasterTuPoConfigVo';
import { TuPoSkillConfigVo } from './TuPoSkillConfigVo';

/** Holds the break-through tables, and applies break-throughs and their skills to the roster. */
export class MasterTuPoManager extends Emitter {
  static readonly UPDATE_TUPO = eventType<{ masterId: number }>('UPDATE_TUPO');
  static readonly BACK_TUPO_SKILL_UP = eventType<{ masterId: number }>('BACK_TUPO_SKILL_UP');
  static readonly MAX_SKILL_LV = 100;

  /** The general of the break-through tab; 0 while it is closed. */
  masterId = 0;
  private readonly levels = new LevelTable<MasterTuPoConfigVo>((row) => row.lv);
  /**
   * Derived from `levels`, so it has to be rebuilt whenever that table is filled; otherwise
   * `isMaterial` answers for the old prices.
   */
  private materialTids = new Set<number>();
  private skills = new Map<number, TuPoSkillConfigVo>();

  // By template id, and level.
  readonly getMasterTuPoConfigVo = this.levels.getRow;
  readonly checkIsCanTuPo = this.levels.hasRows;

  static getInstance(): MasterTuPoManager {
    return singleton(MasterTuPoManager);
  }

  parseMasterTuPoConfigData(table: unknown): void {
    this.levels.fill(readTable(table, masterTables.generals_tupo), (_, entry) =>
      entry.generals_tupo.map((row) => new MasterTuPoConfigVo(row)),
    );
    this.materialTids = new Set(this.levels.getAllRows().flatMap((row) => row.materialList.map(({ tid }) => tid)));
  }

  /** Whether any break-through costs this item. */
  isMaterial(itemTid: number): boolean {
    return this.materialTids.has(itemTid);
  }

  parseTuPoSkillConfigData(table: unknown): void {
    this.skills = mapRows(readTable(table, masterTables.tupo_skill), (id, row) => new TuPoSkillConfigVo(id, row));
  }

  getTuPoSkillConfigVo(skillId: number): TuPoSkillConfigVo | undefined {
    return this.skills.get(skillId);
  }

  /** The ids of all skills that a template can gain, ascending. */
  getMaterSkillList(tid: number): number[] {
    const ids = this.levels.getRows(tid).map(({ skillId }) => skillId);
    // Levels that grant nothing hold 0 and drop out. The comparator is needed because a plain
    // `sort` compares as text and would put 305 before 40.
    return ids.filter((id) => id > 0).sort((a, b) => a - b);
  }

  /** A skill at level 0 reads as at level 1. */
  getTuPoSkillDes(skillId: number, level: number): string {
    const skill = this.skills.get(skillId);
    if (!skill) return '';
    const values = skill.getValuesAt(Math.max(level, 1)).map((value) => HtmlUtil.green(value));
    return StringUtil.substituteArr(skill.des, values);
  }

  /** Levels and silver allow it; colour and function gates are not asked. */
  canTuPoSkillUp(masterId: number, skillId: number): boolean {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    const skill = this.skills.get(skillId);
    if (!general || !skill || skill.tuPoLv > general.tuPoLv) return false;
    // A skill that was never raised has no entry and counts as level 0.
    const level = general.tuPoSkillLvDic.get(skillId) ?? 0;
    // The skill may pass neither the general's break-through level nor the cap: at break-through 3
    // it stops at 3, at 120 it stops at 100.
    if (level >= Math.min(general.tuPoLv, MasterTuPoManager.MAX_SKILL_LV)) return false;
    // Level 0 pays the price of level 1. With a `materialNum` of 100, the rise from level 0 costs
    // 100 and the one from level 3 costs 300.
    return RoleManager.getInstance().roleInfo.silverCoin >= skill.materialNum * Math.max(level, 1);
  }

  updateMasterTuPoMsg(masterId: number, level: number, nextGains: readonly AttrSocketVo[]): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    // A message about a general who is not in the roster changes nothing and emits nothing.
    if (!general) return;
    general.tuPoLv = level;
    general.setNextTuPoAddAtt(nextGains);
    this.emit(MasterTuPoManager.UPDATE_TUPO, { masterId });
  }

  parseTuPoSkillMsg({ id, skillId, newLvl }: M_SKILL_LEVEL_UP): void {
    const general = MasterManager.getInstance().getMasterVoById(id);
    if (!general) return;
    general.tuPoSkillLvDic.set(skillId, newLvl.value);
    this.emit(MasterTuPoManager.BACK_TUPO_SKILL_UP, { masterId: id });
  }
}
