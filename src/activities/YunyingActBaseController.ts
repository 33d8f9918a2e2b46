import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { EventName } from '#core/app/EventName';
import { IconBaseController } from './IconBaseController';
import { OperationActivityBaseManager } from './operation/OperationActivityBaseManager';

/** The server lists no activity under this id. */
const NO_ACTIVITY = 0;

/** The base of an icon that is up while one of its operating activities runs, and counts down to the earliest end. */
export abstract class YunyingActBaseController extends IconBaseController {
  override get isOpen(): boolean {
    return this.openEndTimes.length > 0;
  }

  override get lastSeconds(): number {
    const ends = this.openEndTimes;
    return ends.length > 0 ? Math.min(...ends) : 0;
  }

  /** The id of the icon's picture. */
  get sortIconRes(): number {
    return 0;
  }

  /** Ids of `OperationActivityBaseConst`. */
  get activityIdList(): readonly number[] {
    return [NO_ACTIVITY];
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.UPDATE_OPERATION_ACTIVITY, ({ data }) => {
      if (this.activityIdList.includes(data.activityId)) this.checkIconShow();
    });
    this.checkAtCountdownEnd();
  }

  protected createIcon(): ActivityIcon {
    return this.icons.createIcon(this.sortIconRes, this.sortIconId, true);
  }

  /** When each part that runs ends, in server seconds. */
  protected get openEndTimes(): number[] {
    const registry = OperationActivityBaseManager.getInstance();
    return this.activityIdList.flatMap((id) => {
      const activity = registry.getActivityById(id);
      return activity?.isOpen() ? [activity.endTime] : [];
    });
  }
}
