import { EventName } from '#core/app/EventName';
import type { AdviserChoice } from '#core/app/events/battle';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LevelTable } from '#core/config/LevelTable';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { AttVo } from '#core/role/AttVo';
import { toAttList } from '#core/role/attributes';
import { Emitter, eventType } from '#engine';
import type { AttrSocketVo } from '#protocol';
import { MasterManager } from '../MasterManager';
import type { MasterVo } from '../MasterVo';
import { masterTables } from '../tables';
import { AdviserSkillConfigVo } from './AdviserSkillConfigVo';
import { UpQualityManager } from './UpQualityManager';

/** Holds the adviser table, and what each general's adviser level adds to its attributes. */
export class AdviserManager extends Emitter {
  /** `before` is a copy of the general at the old level. */
  static readonly UPDATE_ADVISER_LVL = eventType<{ masterId: number; before: MasterVo }>('UPDATE_ADVISER_LVL');
  static readonly UPDATE_ADVISER_ATTR = eventType<{ masterId: number }>('UPDATE_ADVISER_ATTR');
  /** Raised on the bus: the server has set the adviser of a battle kind. */
  static readonly CHANGE_ADVISER = eventType<AdviserChoice>('CHANGE_ADVISER');

  private readonly levels = new LevelTable<AdviserSkillConfigVo>((row) => row.adviserLvl);
  private readonly attrs = new Map<number, { current: AttVo[]; next: AttVo[] }>();

  // By template id, and level.
  readonly getAdviserConfigVo = this.levels.getRow;
  readonly getAdviserConfigList = this.levels.getRows;

  static getInstance(): AdviserManager {
    return singleton(AdviserManager);
  }

  parseConfigData(table: unknown): void {
    this.levels.fill(readTable(table, masterTables.counsellor_skill), (tid, entry) =>
      entry.counsellor_skill.map((row) => new AdviserSkillConfigVo(tid, row)),
    );
  }

  /** The skill of a level, or of the first one while that is not reached; 0 for a template that gives no advice. */
  getShownSkill(tid: number, adviserLvl: number): number {
    const owner = this.levels.hasRows(tid) ? tid : UpQualityManager.getInstance().getBaseTidByTargetTid(tid);
    const rows = this.levels.getRows(owner);
    return (rows.findLast((row) => row.adviserLvl <= adviserLvl) ?? rows.at(0))?.skillId ?? 0;
  }

  getSkillDesList(masterId: number): string[] {
    const rows = this.levels.getRows(MasterManager.getInstance().getMasterVoById(masterId)?.tid ?? 0);
    return rows.filter((row) => row.isShowDes).map((row) => row.getDes(masterId));
  }

  /** While it is unknown the server is asked, and `UPDATE_ADVISER_ATTR` follows. */
  getCurAttrList(masterId: number): readonly AttVo[] {
    if (!this.attrs.has(masterId)) GameDispatcher.getInstance().emit(EventName.REQ_ADVISER_ATTR, { masterId });
    return this.attrs.get(masterId)?.current ?? [];
  }

  getNextAttrList(masterId: number): readonly AttVo[] {
    return this.attrs.get(masterId)?.next ?? [];
  }

  updateAttrList(masterId: number, current: readonly AttrSocketVo[], next: readonly AttrSocketVo[]): void {
    this.attrs.set(masterId, { current: toAttList(current), next: toAttList(next) });
    this.emit(AdviserManager.UPDATE_ADVISER_ATTR, { masterId });
  }

  /** With the connection the news of a level may be lost, and its lists with it. */
  forgetAttrs(): void {
    this.attrs.clear();
  }

  updateLevel(masterId: number, level: number): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    if (!general) return;
    const before = general.clone();
    general.adviserLvl = level;
    this.emit(AdviserManager.UPDATE_ADVISER_LVL, { masterId, before });
  }
}
