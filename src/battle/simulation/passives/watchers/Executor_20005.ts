import { shareOf } from '../../../rates';
import { ThresholdWatcherBase } from './ThresholdWatcherBase';

/** Buffs while the attribute is below a share of its maximum, the second value. */
export class Executor_20005 extends ThresholdWatcherBase {
  protected isBeyond(current: number, max: number): boolean {
    return current < shareOf(max, this.skillVo.damage_percent_2);
  }
}
