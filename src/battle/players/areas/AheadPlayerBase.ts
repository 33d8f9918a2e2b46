import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { columnAround, tileOf } from '../tiles';

/** Part of a column ahead of the caster: how many columns away, and how many rows. */
export type ColumnGroup = readonly [distance: number, height: number];

/** Strikes columns between the caster and the target, one request for each. */
export class AheadPlayerBase extends BaseAttackPlayer {
  protected unitsAhead([distance, height]: ColumnGroup): number[] {
    const { x, y } = tileOf(this.gLivething);
    return this.targetSideOn(columnAround({ x: x + this.direction * distance, y }, height));
  }
}
