/*
 * Listens for ADD_FIGHT_LOG and passes the record to the log manager if this is a debug build and
 * the log is open.
 */
import { Controller } from '#core/app/Controller';
import { Debug } from '#core/app/Debug';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FightLogManager } from './FightLogManager';

/** Files the records that the battle raises, in debug builds. */
export class FightLogController extends Controller {
  static getInstance(): FightLogController {
    return singleton(FightLogController);
  }

  protected override listNotification(): void {
    this.on(EventName.ADD_FIGHT_LOG, ({ data }) => {
      const manager = FightLogManager.getInstance();
      // A record raised while the log is closed is dropped, not kept for later.
      if (Debug.IS_DEBUG && manager.isOpen) manager.addLog(data);
    });
  }
}
