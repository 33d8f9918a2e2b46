import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface DupGeneralBaseVo {
  /** The template of the general whom the stage is about. */
  generalTid: number;
}

/** The stages of the general dungeon. */
export class DupGeneralManager extends Emitter {
  private readonly stages = new Map<number, DupGeneralBaseVo>();

  static getInstance(): DupGeneralManager {
    return singleton(DupGeneralManager);
  }

  getBaseVoById(stageId: number): DupGeneralBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
