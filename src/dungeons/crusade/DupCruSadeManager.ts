import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** A chapter. */
export interface DupCruSadeBaseVo {
  pageName: string;
}

/** A stage. */
export interface DupCruSadeListBaseVo {
  grassCost: number;
}

/** The chapters and stages of the crusade. */
export class DupCruSadeManager extends Emitter {
  private readonly chaptersByStage = new Map<number, DupCruSadeBaseVo>();
  private readonly stages = new Map<number, DupCruSadeListBaseVo>();

  static getInstance(): DupCruSadeManager {
    return singleton(DupCruSadeManager);
  }

  /** The chapter that holds a stage. */
  getBaseVoById(stageId: number): DupCruSadeBaseVo | undefined {
    return this.chaptersByStage.get(stageId);
  }

  getBaseListVoById(stageId: number): DupCruSadeListBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
