/*
 * Answers questions about the step dungeon by joining two sources: the configured stages, held
 * here in a map by id, and the player's record, which stays with DupMainManager. The record is
 * looked up on each read and not copied, so the current and the top stage follow it without a
 * refresh. A lookup that finds no record or no row gives undefined, which callers have to handle.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { StepTower } from '#generals/flags/stepTower';
import { DupConst } from '#protocol';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import { DupRankedManagerBase } from '../rank/DupRankedManagerBase';
import { DupStepBaseVo } from './DupStepBaseVo';

/** Above every step level. */
const NO_STEP_LIMIT = 999;

/** The stages and the ranking of the step dungeon. */
export class DupStepManager extends DupRankedManagerBase implements StepTower {
  static readonly OPEN_TUPO_RANK_PANEL = DupRankedManagerBase.OPEN_RANK_PANEL;

  private stages = new Map<number, DupStepBaseVo>();

  static getInstance(): DupStepManager {
    return singleton(DupStepManager);
  }

  /** The stage to fight next; nothing when all are passed. */
  get currentStage(): DupStepBaseVo | undefined {
    // A missing record is treated like a currentId of 0: both look up id 0.
    return this.stages.get(this.getProgress()?.currentId ?? 0);
  }

  /** The highest stage passed. */
  get topStage(): DupStepBaseVo | undefined {
    return this.stages.get(this.getProgress()?.maxId ?? 0);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupStepBaseVo().parseConfigData(id, row));
  }

  getProgress(): DupVo | undefined {
    return DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_STEP);
  }

  getBaseVoById(stageId: number): DupStepBaseVo | undefined {
    return this.stages.get(stageId);
  }

  getStageName(stageId: number): string | undefined {
    return this.stages.get(stageId)?.name;
  }

  getMinStepLimit(): number {
    // The constant is one of the operands, so an empty table gives 999 instead of Infinity; limits
    // of 30 and 12 give 12.
    return Math.min(NO_STEP_LIMIT, ...[...this.stages.values()].map(({ stepLimit }) => stepLimit));
  }

  getCurChapterList(chapter: number): DupStepBaseVo[] {
    return [...this.stages.values()].filter((stage) => stage.chapter === chapter).sort((a, b) => a.sort - b.sort);
  }
}
