import type { PropsVo } from '#items/PropsVo';
import type { M_JOURNEY_TURN_DRAW } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** What a draw has brought, once or ten times. */
export class TravelActRollVo {
  /** The number of the prize at which the wheel stops. */
  index = 0;
  awardList: readonly PropsVo[] = [];

  parseDataMsg({ bingoId, awardList }: M_JOURNEY_TURN_DRAW): void {
    this.index = bingoId.value;
    this.awardList = AwardUtil.fromMessage(awardList);
  }
}
