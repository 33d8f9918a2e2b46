import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface SuddenDupBaseVo {
  name: string;
}

/** The stages of the emergencies, and which of them are passed. */
export class SuddenManager extends Emitter {
  private readonly stages = new Map<number, SuddenDupBaseVo>();
  private readonly states = new Map<number, number>();

  static getInstance(): SuddenManager {
    return singleton(SuddenManager);
  }

  getSuddenDupBaseVoById(stageId: number): SuddenDupBaseVo | undefined {
    return this.stages.get(stageId);
  }

  /** 1 once the stage is passed. */
  getSuddenDupStateById(stageId: number): number {
    return this.states.get(stageId) ?? 0;
  }
}
