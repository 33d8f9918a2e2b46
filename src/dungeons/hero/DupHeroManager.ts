import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface DupHeroBaseVo {
  name: string;
}

/** The stages of the hero dungeon. */
export class DupHeroManager extends Emitter {
  private readonly stages = new Map<number, DupHeroBaseVo>();

  static getInstance(): DupHeroManager {
    return singleton(DupHeroManager);
  }

  getDupHeroBaseVo(stageId: number): DupHeroBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
