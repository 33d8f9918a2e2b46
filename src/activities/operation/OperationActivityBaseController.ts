/*
 * Hands each activity list from the server to the manager, then emits one event per activity id to
 * say whether it is listed. A change of level repeats the events from the stored list, without a
 * new message.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { M_OPENING_YUNYING_ACTIVITY } from '#protocol';
import { OperationActivityBaseManager } from './OperationActivityBaseManager';

/** Takes in the list of operating activities, and announces each after every list and every change of level. */
export class OperationActivityBaseController extends Controller {
  private readonly manager = OperationActivityBaseManager.getInstance();

  static getInstance(): OperationActivityBaseController {
    return singleton(OperationActivityBaseController);
  }

  checkActivity(): void {
    // Dropped ids stay in the manager until the next list, so a change of level announces them as
    // closed again.
    for (const activityId of this.manager.getActivityCloseList()) this.announce(activityId, false);
    // True means listed here. An activity that has ended or needs a higher level is announced too,
    // so a listener that cares must ask the manager's isOpen.
    for (const activityId of this.manager.getActivityOpenList()) this.announce(activityId, true);
  }

  protected override listNotification(): void {
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.checkActivity, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_OPENING_YUNYING_ACTIVITY, (message) => {
      this.manager.updateActivityList(message);
      this.checkActivity();
    });
  }

  private announce(activityId: number, isOpen: boolean): void {
    this.dispatcher.emit(EventName.UPDATE_OPERATION_ACTIVITY, { activityId, isOpen });
  }
}
