/*
 * Keeps the state of the competition: the ladders of tasks from the config, the offered generals
 * from the server, and the player's selection. `parseMsgInfo` replaces the offer, reports the dot
 * and then tells the listeners. Ladders and offer meet by task id: the server gives state and
 * power, the config gives level, order and drops. `getMasterFightById` joins the two to find the
 * next task, on which `nextSort` and the info panel build.
 */
import { PrepFightBaseManager } from '#battle/prebattle/PrepFightBaseManager';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import {
  type CompetitionInfoSocketVo,
  type CompetitionTaskSocketVo,
  DupConst,
  type M_COMPETITION_INFO,
  PrepFightBattleConst,
} from '#protocol';
import { reportDot } from '../map/reportDot';
import type { DupCompetitionConfigListVo } from './DupCompetitionConfigListVo';
import { DupCompetitionConfigVo } from './DupCompetitionConfigVo';

const STRONGEST = 1;

/** The generals that the competition offers, their tasks, and the task chosen. */
export class DupCompetitionManager extends PrepFightBaseManager {
  static readonly INFO_INIT_COMPLETE = eventType('INFO_INIT_COMPLETE');
  static readonly REQ_REFRESH = eventType('REQ_REFRESH');
  static readonly CLOSE_INFO_PANEL = eventType('CLOSE_INFO_PANEL');
  static readonly SELECTED_DUPID_CHANGE = eventType('SELECTED_DUPID_CHANGE');

  /** Refreshes left today. */
  reFreshCount = 0;
  /** The gold price of one. */
  reFreshYB = 0;
  /** The template that the info panel shows. */
  currentSelectMasterId = 0;

  /**
   * By the general's template, from the config.
   */
  private ladders = new Map<number, DupCompetitionConfigVo>();
  /**
   * By the general's template too, but from the last info message.
   */
  private entries = new Map<number, CompetitionInfoSocketVo>();
  private selectedTask = 0;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_COMPETITION);
  }

  static getInstance(): DupCompetitionManager {
    return singleton(DupCompetitionManager);
  }

  /** By rising template. */
  get allInfoList(): CompetitionInfoSocketVo[] {
    return [...this.entries.values()].sort((a, b) => a.generalId - b.generalId);
  }

  /** The task chosen in the info panel. */
  get currentDupId(): number {
    return this.selectedTask;
  }

  set currentDupId(taskId: number) {
    // Choosing the same task again sends no event.
    if (taskId === this.selectedTask) return;
    this.selectedTask = taskId;
    this.emit(DupCompetitionManager.SELECTED_DUPID_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.ladders = mapTable(table, (tid, row) => new DupCompetitionConfigVo().parseConfigData(tid, row));
  }

  parseMsgInfo({ todayLeft, refreshCost, competitionList }: M_COMPETITION_INFO): void {
    this.reFreshCount = todayLeft.value;
    this.reFreshYB = refreshCost.value;
    // The map is made anew, so generals that are no longer offered drop out.
    this.entries = new Map(competitionList.map((entry) => [entry.generalId, entry]));
    // The entries must be in place first, as the dot is worked out from them.
    this.setFlag();
    this.emit(DupCompetitionManager.INFO_INIT_COMPLETE);
  }

  getInfoByMasterId(generalTid: number): DupCompetitionConfigVo | undefined {
    return this.ladders.get(generalTid);
  }

  getInfoByDupId(taskId: number): DupCompetitionConfigListVo | undefined {
    // The id alone does not tell the general, so the ladders are searched and the first that holds
    // the id answers.
    return [...this.ladders.values()].find(({ dupDic }) => dupDic.has(taskId))?.dupDic.get(taskId);
  }

  getOneInfoListByMasterId(generalTid: number): CompetitionInfoSocketVo | undefined {
    return this.entries.get(generalTid);
  }

  getDupMsgVoById(taskId: number): CompetitionTaskSocketVo | undefined {
    // Finds tasks of offered generals; for another general's task the result is undefined, even if
    // the config has it.
    return this.allInfoList.flatMap((entry) => entry.competitionTask).find((task) => task.competitionId === taskId);
  }

  /** The player's strongest general of the template, or of what quality-up makes of it. */
  getOwnCopy(generalTid: number): MasterVo | undefined {
    const roster = MasterManager.getInstance();
    return roster.getMasterVoById(roster.getIdByTidAndType(generalTid, STRONGEST, true));
  }

  /** The next task: the weakest not passed, else the strongest passed. Only the first candidate asks for the level. */
  getMasterFightById(generalTid: number): CompetitionTaskSocketVo | undefined {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    let open: CompetitionTaskSocketVo | undefined;
    let passed: CompetitionTaskSocketVo | undefined;
    // Take powers 100 and 200 passed, 300 and 400 not. `passed` ends as 200. If the level suffices
    // for 300, `open` becomes 300 and 400 does not replace it, so 300 is the answer. If the level
    // suffices for neither, `open` stays undefined and the answer is 200.
    for (const task of this.entries.get(generalTid)?.competitionTask ?? []) {
      const row = this.getInfoByDupId(task.competitionId);
      // A state other than 0 counts as passed.
      if (task.state.value !== 0) {
        if (task.power >= (passed?.power ?? 0)) passed = task;
      } else if (open?.power ? task.power < open.power : row && playerLvl >= row.need_lv) open = task;
    }
    return open ?? passed;
  }

  /** The place of the next task of the general on show; 0 when he has none. */
  get nextSort(): number {
    // Depends on `currentSelectMasterId`, which has to be set before this is read.
    const next = this.getMasterFightById(this.currentSelectMasterId);
    return (next && this.getInfoByDupId(next.competitionId)?.sort) ?? 0;
  }

  setFlag(): void {
    // The dot needs an offered general whose `roundFlag` is 0 and of whom the player has a copy.
    // Level and food are not asked here.
    const canFight = this.allInfoList.some(
      ({ generalId, roundFlag }) => roundFlag.value === 0 && this.getOwnCopy(generalId),
    );
    reportDot(DupConst.TYPE_COMPETITION, canFight);
  }
}
