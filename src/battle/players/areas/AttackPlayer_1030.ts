import { comboPose } from '../combo';
import { AheadPlayerBase, type ColumnGroup } from './AheadPlayerBase';

const FAN = 40042;
/** The heights of the columns, the nearest first. */
const GROUPS = [9, 9, 9, 9, 9, 7, 7].map((height, index): ColumnGroup => [index + 1, height]);
const STRIKE_MS = 180;

/** A fan over seven columns ahead. It strikes `damage_percent_2` units at most, or all when that is 0. */
export class AttackPlayer_1030 extends AheadPlayerBase {
  static override readonly effectIdList = [FAN];

  protected override execute(): void {
    comboPose(this.gLivething, this.gTarget, false);
    this.effects.show(FAN, 'up', this.gLivething, { facing: this.side });
    this.setTimeout(() => this.check(), STRIKE_MS);
  }

  private check(): void {
    let left = this.skillVo.damage_percent_2 || Number.POSITIVE_INFINITY;
    for (const group of GROUPS) {
      if (left <= 0) break;
      const ids = this.unitsAhead(group).slice(0, left);
      left -= ids.length;
      this.requestCalc(ids);
    }
    this.reset();
  }
}
