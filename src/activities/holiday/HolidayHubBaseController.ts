import type { DataEventType } from '#engine';
import type { HubRow } from '../ActivityHubPanel';
import { YunyingActBaseController } from '../YunyingActBaseController';

/** What differs between the holidays' hubs. */
export interface HolidayRow extends HubRow {
  sortId: number;
  resId: number;
  activityIds: readonly number[];
  openEvent: DataEventType<number | undefined>;
}

/** The hub of a holiday: it runs while the server lists one of its activities. */
export class HolidayHubBaseController extends YunyingActBaseController {
  declare readonly copy: HolidayRow;

  override get sortIconId(): number {
    return this.copy.sortId;
  }

  override get sortIconRes(): number {
    return this.copy.resId;
  }

  override get activityIdList(): readonly number[] {
    return this.copy.activityIds;
  }

  protected override get hub(): HubRow {
    return this.copy;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(this.copy.openEvent, ({ data }) => this.openPanel(data));
  }
}
