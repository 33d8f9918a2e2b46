/*
 * Answers the event for the hub by asking RebirthMainManager which entries are open at that
 * moment.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RebirthMainConst } from './RebirthMainConst';
import { RebirthMainManager } from './RebirthMainManager';
import { RebirthMainPanel } from './RebirthMainPanel';

/** Opens the hub, or at once the only entry that it would show. */
export class RebirthMainController extends Controller {
  static getInstance(): RebirthMainController {
    return singleton(RebirthMainController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_REBIRTH_PANEL, () => {
      const entries = RebirthMainManager.getInstance().baseList;
      // With no open entry nothing happens. TYPE_LIST holds SMELT alone, so an open gate gives [1]
      // and leads straight to openPanel(1).
      if (entries.length > 1) singleton(RebirthMainPanel).open();
      else if (entries.length === 1) RebirthMainConst.openPanel(entries[0]);
    });
  }
}
