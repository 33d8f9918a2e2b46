/*
 * Lets the player choose the dungeon's team in the shared selection flow, with the manager and the
 * panel made for it; confirming emits a request on `DnfManager`.
 */
import { singleton } from '#core/lib/singleton';
import { DnfManager } from '#modes/dnf/DnfManager';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDnfManager } from './PreFightDnfManager';
import { PreFightDnfPanel } from './PreFightDnfPanel';

/** Runs the selection of the underground dungeon's team, which the dungeon then saves. */
export class PreFightDnfController extends PrepFightBaseController<PreFightDnfManager> {
  constructor() {
    super(PreFightDnfManager.getInstance(), PreFightDnfPanel);
  }

  static getInstance(): PreFightDnfController {
    return singleton(PreFightDnfController);
  }

  protected override openPanel(): void {
    // Has to come before the base call, so that the panel opens on the dungeon's present team.
    this.gMgr.updateDefualMaster();
    super.openPanel();
  }

  protected override onSendToFight(): void {
    DnfManager.getInstance().emit(DnfManager.REQ_SET_GENERAL);
  }
}
