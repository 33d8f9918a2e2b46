import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** The state of the expedition activity. */
export class ExpeditionActManager extends Emitter {
  /** The day has changed while the activity is closed. */
  static readonly UPDATE_EXPEDITIONACT_STATE = eventType('UPDATE_EXPEDITIONACT_STATE');

  isOpen = false;

  static getInstance(): ExpeditionActManager {
    return singleton(ExpeditionActManager);
  }
}
