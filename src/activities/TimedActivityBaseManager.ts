import { GameManager } from '#core/app/GameManager';
import { Emitter } from '#engine';
import { OperationActivityBaseManager } from './operation/OperationActivityBaseManager';

/** The base of the state of an activity that runs until an end. */
export abstract class TimedActivityBaseManager extends Emitter {
  /** The listed activity that says whether it runs; without one its own end time does. */
  declare readonly copy: object & { activityId?: number };
  /** In server seconds; 0 before the first message, and where the messages tell none. */
  endTime = 0;

  get isOpen(): boolean {
    return this.remainTime > 0;
  }

  /** In seconds. */
  get remainTime(): number {
    const { activityId } = this.copy;
    if (activityId !== undefined) return OperationActivityBaseManager.getInstance().getRemainTime(activityId);
    // Before the server's time is known, the difference is no number.
    return this.endTime > 0 ? this.endTime - GameManager.getInstance().clientTime || 0 : 0;
  }
}
