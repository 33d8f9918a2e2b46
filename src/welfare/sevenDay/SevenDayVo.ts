/*
 * Turns one entry of the server's panel message into plain values; `parseMsgData` returns the
 * object itself, so that creating and filling it fit in one expression.
 */
import type { PropsVo } from '#items/PropsVo';
import type { SevenLoginInfoSocketVo } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** One login day and what it gives. */
export class SevenDayVo {
  /** From 1. */
  day = 0;
  awardList: readonly PropsVo[] = [];
  generalId = 0;

  parseMsgData({ day, awardList, generalId }: SevenLoginInfoSocketVo): this {
    this.day = day.value;
    this.awardList = AwardUtil.fromMessage(awardList);
    this.generalId = generalId;
    return this;
  }
}
