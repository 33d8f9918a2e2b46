import type { GeneralJourneyIdSocketVo } from '#protocol';

/** What one general has gained on a stretch of a journey. */
export class TravelExpVo {
  readonly generalTid: number;
  readonly exp: number;
  /** The bonus of the day that is in it, in hundredths of a per cent; 0 for none. */
  readonly todayEffect: number;

  constructor({ generalTid, exp, todayEffect }: GeneralJourneyIdSocketVo) {
    this.generalTid = generalTid;
    this.exp = exp;
    this.todayEffect = todayEffect.value;
  }
}
