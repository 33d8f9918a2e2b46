/*
 * Turns the open events of the sub-generals into windows. One window is reached through a general
 * and the other through a sub-general, and each is closed before its counterpart is shown. The
 * choice of a sub-general for a general is a separate view that opens without closing either.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { Message } from '#ui/base/Message';
import { SubMasterWearView } from '../equipment/SubMasterWearView';
import { SubMasterConst } from '../roster/SubMasterConst';
import { SubMasterManager } from '../roster/SubMasterManager';
import { word } from '../subTexts';
import { SubMasterPanel } from './SubMasterPanel';
import { SubMasterPanel2 } from './SubMasterPanel2';

/** Opens the two windows of the sub-generals, and the choice of one for a general. */
export class SubMasterPanelController extends Controller {
  static getInstance(): SubMasterPanelController {
    return singleton(SubMasterPanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_SUB_MASTER_PANEL, ({ data }) => this.openForGeneral(data.roleId));
    this.on(EventName.OPEN_SUB_MASTER_PANEL2, ({ data }) => this.openForSubGeneral(data.subRoleId, data.page));
    this.on(EventName.OPEN_SUB_MASTER_WEAR_PANEL, ({ data }) => {
      // The page and the general are set before opening, so the view starts with the right ones.
      singleton(SubMasterWearView).setPage(SubMasterConst.PAGE_NO_LOAD, data.masterId);
      singleton(SubMasterWearView).open();
    });
  }

  private openForGeneral(roleId: number): void {
    // The two share one selection.
    singleton(SubMasterPanel2).close();
    singleton(SubMasterPanel).showPanel(SubMasterConst.VIEW_INDEX_UP, [roleId]);
  }

  /**
   * The default page applies when the event leaves page undefined; a page of 0 would be kept.
   */
  private openForSubGeneral(subRoleId: number, page = SubMasterConst.VIEW_INDEX_UP): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUB_MASTER, true)) return;
    // Comes after the check of the function, so a player who has not unlocked it does not get this
    // message. An empty roster would leave the window with nothing to select.
    if (SubMasterManager.getInstance().subMasterListLen === 0) {
      Message.show(word('noSubGenerals'));
      return;
    }
    singleton(SubMasterPanel).close();
    singleton(SubMasterPanel2).showPanel(page, [subRoleId]);
  }
}
