import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

export interface DupBaseVo {
  /** A `DupConst` kind. */
  type: number;
  name: string;
}

/** What all kinds of dungeon share, and the stages of the material dungeons. */
export class DupMainManager extends Emitter {
  /** Asks for a sweep of a `DupConst` kind. */
  static readonly SAO_DANG_CLICK = eventType<{ type: number; dupId: number; generalList: number[]; times?: number }>(
    'SAO_DANG_CLICK',
  );

  private readonly stages = new Map<number, DupBaseVo>();

  static getInstance(): DupMainManager {
    return singleton(DupMainManager);
  }

  getBaseVoById(stageId: number): DupBaseVo | undefined {
    return this.stages.get(stageId);
  }
}
