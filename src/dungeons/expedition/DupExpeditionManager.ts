import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** What other features share with the expedition dungeon. */
export class DupExpeditionManager extends Emitter {
  /** The tutorial's prompt has sent the player on to the expedition panel. */
  static readonly CLOSE_GUIDE_PANEL_TIPS = eventType('CLOSE_GUIDE_PANEL_TIPS');

  static getInstance(): DupExpeditionManager {
    return singleton(DupExpeditionManager);
  }
}
