import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** A chapter. */
export interface DupExpeditionBaseVo {
  pageName: string;
}

/** What other features share with the expedition dungeon. */
export class DupExpeditionManager extends Emitter {
  /** The tutorial's prompt has sent the player on to the expedition panel. */
  static readonly CLOSE_GUIDE_PANEL_TIPS = eventType('CLOSE_GUIDE_PANEL_TIPS');

  private readonly chaptersByStage = new Map<number, DupExpeditionBaseVo>();

  static getInstance(): DupExpeditionManager {
    return singleton(DupExpeditionManager);
  }

  /** The chapter that holds a stage. */
  getBaseVoById(stageId: number): DupExpeditionBaseVo | undefined {
    return this.chaptersByStage.get(stageId);
  }
}
