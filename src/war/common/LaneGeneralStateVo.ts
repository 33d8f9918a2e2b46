import type { CountryWarGeneralSocketVo } from '#protocol';
import type { WarGeneralStateVo } from './WarGeneralStateVo';

/** One of the player's generals in the lane battles of a war. */
export class LaneGeneralStateVo implements WarGeneralStateVo {
  readonly generalId: number;
  /** 0 for none. */
  readonly cityId: number;
  readonly state: number;
  readonly reliveTimes: number;
  readonly maxTimes: number;
  /** A `BattleSide`. */
  readonly side: number;

  constructor({ generalId, cityId, state, times, maxTimes, side }: CountryWarGeneralSocketVo) {
    this.generalId = generalId;
    this.cityId = cityId.value;
    this.state = state.value;
    this.reliveTimes = times.value;
    this.maxTimes = maxTimes.value;
    this.side = side.value;
  }

  /** He may not be revived again. */
  get isSpent(): boolean {
    return this.reliveTimes >= this.maxTimes;
  }
}
