/*
 * Schedules all sweeps at the start, one every `COMBO.gap` ms, and lets each find its units when
 * it comes due. Each sweep sends one request per column group, and the last one ends the cast.
 */
import { COMBO, comboPoint, comboPose } from '../combo';
import { range } from '../tiles';
import { AheadPlayerBase, type ColumnGroup } from './AheadPlayerBase';

const GROUPS: readonly ColumnGroup[] = [
  [1, 3],
  [2, 5],
];

/** Five sweeps over the two columns ahead. */
export class AttackPlayer_1022 extends AheadPlayerBase {
  static override readonly effectIdList = [COMBO.effectId];

  protected override execute(): void {
    this.effects.show(COMBO.effectId, 'depth', comboPoint(this.gLivething, this.side), { facing: this.side });
    for (const index of range(COMBO.count)) this.setTimeout(() => this.sweep(index), COMBO.gap * index);
  }

  private sweep(index: number): void {
    // A caster that dies between two sweeps ends the cast here, before another pose or request.
    if (this.caster.isDead) {
      this.reset();
      return;
    }
    comboPose(this.gLivething, this.gTarget);
    for (const group of GROUPS) this.requestCalc(this.unitsAhead(group));
    if (index === COMBO.count - 1) this.reset();
  }
}
