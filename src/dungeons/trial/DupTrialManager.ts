import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { DupConst, type M_DUP_SHILIAN_INFO } from '#protocol';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import { reportDot } from '../map/reportDot';
import { DupRankedManagerBase } from '../rank/DupRankedManagerBase';
import { DupTrialBaseVo } from './DupTrialBaseVo';

/** The stages of the trial dungeon, and the boxes that are claimed. */
export class DupTrialManager extends DupRankedManagerBase {
  /** The claimed boxes have changed. */
  static readonly UPDATE_INFO = eventType('UPDATE_INFO');

  private stages = new Map<number, DupTrialBaseVo>();
  /** A box has the id of its stage. */
  private claimedBoxes: readonly number[] = [];

  static getInstance(): DupTrialManager {
    return singleton(DupTrialManager);
  }

  get record(): DupVo | undefined {
    return DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_TRIAL);
  }

  /** The stage to fight, or the last when all are passed. */
  get shownStage(): DupTrialBaseVo | undefined {
    return this.stages.get(this.record?.shownId ?? 0);
  }

  /** Whether a box waits behind the last stage passed. */
  get hasAward(): boolean {
    const stage = this.stages.get(this.record?.maxId ?? 0);
    return stage !== undefined && this.hasBox(stage) && !this.claimedBoxes.includes(stage.id);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupTrialBaseVo().parseData(id, row));
  }

  parsePanelInfoMsg({ hadGainList }: M_DUP_SHILIAN_INFO): void {
    this.claimedBoxes = hadGainList.map(({ value }) => value);
    this.setFlag();
    this.emit(DupTrialManager.UPDATE_INFO);
  }

  getBaseVoById(stageId: number): DupTrialBaseVo | undefined {
    return this.stages.get(stageId);
  }

  /** By id. */
  getListByChapter(chapter: number): DupTrialBaseVo[] {
    return [...this.stages.values()].filter((stage) => stage.chapter === chapter).sort((a, b) => a.id - b.id);
  }

  /** Whether it is the last of its chapter. */
  hasBox(stage: DupTrialBaseVo): boolean {
    return this.getListByChapter(stage.chapter).at(-1) === stage;
  }

  getStageName(stageId: number): string | undefined {
    return this.stages.get(stageId)?.name;
  }

  setFlag(): void {
    reportDot(DupConst.TYPE_TRIAL, this.hasAward);
  }
}
