import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface DupTrialBaseVo {
  name: string;
}

/** The stages of the trial dungeon. */
export class DupTrialManager extends Emitter {
  private readonly stages = new Map<number, DupTrialBaseVo>();

  static getInstance(): DupTrialManager {
    return singleton(DupTrialManager);
  }

  getBaseVoById(stageId: number): DupTrialBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
