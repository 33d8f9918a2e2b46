/*
 * Joins the shared selection flow to the retreat's manager and panel. A confirmed choice is only
 * announced on the manager.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightAshramManager } from './PreFightAshramManager';
import { PreFightAshramPanel } from './PreFightAshramPanel';

/** Runs the selection of the generals for a retreat. */
export class PreFightAshramController extends PrepFightBaseController {
  constructor() {
    super(PreFightAshramManager.getInstance(), PreFightAshramPanel);
  }

  static getInstance(): PreFightAshramController {
    return singleton(PreFightAshramController);
  }

  protected override onSendToFight(): void {
    // The event carries no team, so a listener has to read it from the manager.
    this.gMgr.emit(PreFightAshramManager.SELECT_MASTER_FINISH);
  }
}
