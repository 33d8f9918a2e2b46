import { shareOf } from '../../../rates';
import { ThresholdWatcherBase } from './ThresholdWatcherBase';

/** Buffs at each fall below a share of the maximum (third value), so often (second). They end by their own time. */
export class Executor_20047 extends ThresholdWatcherBase {
  protected isBeyond(current: number, max: number): boolean {
    return current < shareOf(max, this.skillVo.damage_percent_3);
  }

  protected override onAttChangeHandler(): void {
    if (!this.conditionHolds) this.hasExecute = false;
    else if (!this.hasExecute && this.countUse(this.skillVo.damage_percent_2)) this.switchBuffs(true);
  }
}
