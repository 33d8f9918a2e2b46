import type { PropsVo } from '#items/PropsVo';
import type { GeneralJourneyIdSocketVo, PropAwardSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { TravelConst } from './TravelConst';
import { TravelExpVo } from './TravelExpVo';

/** What a row of the journey's log tells of. */
export const TravelLogType = { EMPTY: 0, PROPS: 1, EXP: 2 } as const;

/** One row of the journey's log. */
export class TravelLogVo {
  type: number = TravelLogType.EMPTY;
  awardList: readonly PropsVo[] = [];
  generalList: readonly TravelExpVo[] = [];
  /** The bonus on the items, in hundredths of a per cent. */
  propsEffect = 0;

  /** @param time In seconds, by the server's clock. */
  constructor(
    readonly index: number,
    readonly time = 0,
  ) {}

  parseAwardData(awards: readonly PropAwardSocketVo[], propsEffect: number): this {
    this.type = TravelLogType.PROPS;
    this.propsEffect = propsEffect;
    this.awardList = AwardUtil.fromMessage(awards).sort(TravelConst.sortProps);
    return this;
  }

  parseExpData(gains: readonly GeneralJourneyIdSocketVo[]): this {
    this.type = TravelLogType.EXP;
    this.generalList = gains.map((gain) => new TravelExpVo(gain));
    return this;
  }
}
