import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** A chapter. */
export interface DupCutAreaBaseVo {
  areaId: number;
  areaName: string;
  /** Counted over all areas. */
  chapter: number;
}

/** A stage. */
export interface DupCutAreaListBaseVo {
  /** Its place in the chapter. */
  sort: number;
  grassCost: number;
}

/** The areas, chapters and stages of the cut-area dungeon. */
export class DupCutAreaManager extends Emitter {
  private readonly chaptersByArea = new Map<number, DupCutAreaBaseVo[]>();
  private readonly chaptersByStage = new Map<number, DupCutAreaBaseVo>();
  private readonly stages = new Map<number, DupCutAreaListBaseVo>();

  static getInstance(): DupCutAreaManager {
    return singleton(DupCutAreaManager);
  }

  getAreaDataById(areaId: number): readonly DupCutAreaBaseVo[] {
    return this.chaptersByArea.get(areaId) ?? [];
  }

  /** The chapter that holds a stage. */
  getBaseVoById(stageId: number): DupCutAreaBaseVo | undefined {
    return this.chaptersByStage.get(stageId);
  }

  getBaseListVoById(stageId: number): DupCutAreaListBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
