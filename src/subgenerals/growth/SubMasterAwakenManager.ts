/*
 * Parses the awakening levels of each template and gives the shared sacrifice code its rules for
 * sub-generals: who grows, what the next level costs, who is free or bound, who fits a need and in
 * which order candidates stand. The subject is the roster's selection, so it changes with it. The
 * awakening controller listens here for REQ_AWAKEN.
 */
import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { SacrificeManagerBase } from '#equipment/sacrifice/SacrificeManagerBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { readAwakenRow, SubMasterAwakenBaseVo } from './SubMasterAwakenBaseVo';
import type { SubMasterAwakenConsumeVo } from './SubMasterAwakenConsumeVo';

const roster = () => SubMasterManager.getInstance();

/** Holds the table `sub_general_awake`, and the sub-generals chosen to be consumed by the next awakening. */
export class SubMasterAwakenManager extends SacrificeManagerBase<SubMasterVo, SubMasterAwakenConsumeVo> {
  /** Raised by the page, for the selected sub-general. */
  static readonly REQ_AWAKEN = eventType('REQ_AWAKEN');

  private readonly levels = new LevelTable<SubMasterAwakenBaseVo>((row) => row.awakenLv);
  /**
   * Field initialisers run in order, so `levels` has to stay above the two fields that borrow its
   * functions.
   */
  readonly getAwakenBaseVo = this.levels.getRow;
  readonly getMaxStepByTid = this.levels.getMaxLevel;

  static getInstance(): SubMasterAwakenManager {
    return singleton(SubMasterAwakenManager);
  }

  override get subject(): SubMasterVo | undefined {
    return roster().selSubMasterVo;
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { awake_list: raw.list(readAwakenRow) });
    this.levels.fill(rows, (tid, { awake_list }) => awake_list.map((row) => new SubMasterAwakenBaseVo(tid, row)));
  }

  getNextAwakenBaseVo({ tid, awakenLv }: SubMasterVo): SubMasterAwakenBaseVo | undefined {
    return this.getAwakenBaseVo(tid, awakenLv + 1);
  }

  override getNextCost(subGeneral: SubMasterVo): SubMasterAwakenBaseVo | undefined {
    return this.getNextAwakenBaseVo(subGeneral);
  }

  checkCanAwaken(subGeneral: SubMasterVo | undefined): boolean {
    return this.canGrow(subGeneral);
  }

  /** The skill points of the levels that he has reached. */
  getSkillPointByVo({ tid, awakenLv }: SubMasterVo): number {
    // Rows are summed up to and including his own level: with 0, 5 and 10 points at levels 0, 1
    // and 2, a sub-general at level 1 has 5.
    const reached = this.levels.getRows(tid).filter((row) => row.awakenLv <= awakenLv);
    return reached.reduce((sum, { skillPoint }) => sum + skillPoint, 0);
  }

  protected override getFreeThings(): SubMasterVo[] {
    return roster()
      .getSubMasterList()
      .filter(({ generald }) => generald === 0);
  }

  protected override getBoundThings(): SubMasterVo[] {
    return roster()
      .getSubMasterList()
      .filter(({ generald }) => generald > 0);
  }

  /** Quality and level are exact, so that nobody better is consumed unasked. */
  protected override fits({ tid, color, masterType, awakenLv }: SubMasterVo, need: SubMasterAwakenConsumeVo): boolean {
    if (awakenLv !== need.awakenLv) return false;
    // A named template settles the matter, and colour and kind are then ignored. A need read from
    // `[0, 2, 1, 3]` instead takes those of kind 2 at awakening level 1 whose colour is that of
    // the template that awakens.
    return need.tid > 0 ? tid === need.tid : color === need.color && (need.type === 0 || masterType === need.type);
  }

  protected override compareGrowth(a: SubMasterVo, b: SubMasterVo): number {
    // Lower levels come first, and the id breaks ties to keep the order stable: level 3 with id 9
    // stands before level 5 with id 2.
    return a.level - b.level || a.id - b.id;
  }
}
