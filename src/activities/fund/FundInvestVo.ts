import type { PropsVo } from '#items/PropsVo';
import type { InvestInfoSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** A part of the fund's return. */
export class FundInvestVo {
  id = 0;
  /** The player's level from which it can be claimed: no number of days. */
  day = 0;
  awardList: readonly PropsVo[] = [];

  parseMsgData({ id, day, awardList }: InvestInfoSocketVo): this {
    this.id = id.value;
    this.day = day.unsigned;
    this.awardList = AwardUtil.fromMessage(awardList);
    return this;
  }
}
