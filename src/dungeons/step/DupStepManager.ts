import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface DupStepBaseVo {
  name: string;
}

/** The stages of the step dungeon. */
export class DupStepManager extends Emitter {
  private readonly stages = new Map<number, DupStepBaseVo>();

  static getInstance(): DupStepManager {
    return singleton(DupStepManager);
  }

  getBaseVoById(stageId: number): DupStepBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
