/*
 * Lets a holiday's gifts live by the time left to their activity instead of by what is still
 * unsold. The time is looked up under the copy's activityId, and isOpen follows from it, so a list
 * that is wholly used up stays open until the time runs out.
 */
import type { HubFlagManagerBase } from '../HubFlagManagerBase';
import { NATIONAL_YUNYING_ACT_TYPE } from '../holiday/HolidayTabType';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';
import { PaidGiftBaseManager } from './PaidGiftBaseManager';
import type { HolidayGiftRow } from './PaidGiftConst';

/** The gifts of a holiday. */
export class NationalGiftBaseManager extends PaidGiftBaseManager {
  declare readonly copy: HolidayGiftRow & { hub(): HubFlagManagerBase };

  /** The server lists the activity, whatever has been bought. */
  override get isOpen(): boolean {
    return this.remainTime > 0;
  }

  override get remainTime(): number {
    return OperationActivityBaseManager.getInstance().getRemainTime(this.copy.activityId);
  }

  override checkBubble(): boolean {
    // The hub is told on every check, also when the flag is false, since that is what clears it.
    this.copy.hub().setFlag(NATIONAL_YUNYING_ACT_TYPE.GIFT, this.isFlag);
    return this.isFlag;
  }
}
