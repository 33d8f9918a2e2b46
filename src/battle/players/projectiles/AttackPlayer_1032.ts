import type { LivethingVo } from '../../field/LivethingVo';
import { TrailPlayerBase } from './TrailPlayerBase';

/** The trailing blade that ends at the target, and sets off its sub-skills there. */
export class AttackPlayer_1032 extends TrailPlayerBase {
  protected override effTouch(unit: LivethingVo): void {
    super.effTouch(unit);
    if (unit !== this.target) return;
    this.castSubSkills();
    this.reset();
  }
}
