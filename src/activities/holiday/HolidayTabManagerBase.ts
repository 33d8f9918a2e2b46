import { Emitter } from '#engine';
import type { HubFlagManagerBase } from '../HubFlagManagerBase';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';

/** The base of the state behind a tab of a holiday's hub, which runs while the server lists its activity. */
export abstract class HolidayTabManagerBase extends Emitter {
  declare readonly copy: { activityId: number; hub(): HubFlagManagerBase };

  get isOpen(): boolean {
    return OperationActivityBaseManager.getInstance().isOpen(this.copy.activityId);
  }

  /** In seconds; 0 while it is not open. */
  get remainTime(): number {
    return OperationActivityBaseManager.getInstance().getRemainTime(this.copy.activityId);
  }
}
