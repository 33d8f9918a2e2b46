/*
 * Evens out the mana in one step, then shows three pictures on the target and resets.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { DRAIN } from '../drainEffects';

/** Caster and target share their mana evenly; what passes a maximum is lost. */
export class AttackPlayer_4031 extends BaseAttackPlayer {
  static override readonly effectIdList = Object.values(DRAIN);

  protected override execute(): void {
    // Worked out before either unit is written: 90 and 11 give floor(101 / 2) = 50, and a maximum
    // of 40 then leaves that unit 40.
    const half = Math.floor((this.caster.mp + this.target.mp) / 2);
    for (const unit of [this.caster, this.target]) unit.mp = Math.min(half, unit.mpMax);
    const { pixelPos, upEffectLayer } = this.gTarget;
    this.focusToPoint(pixelPos);
    this.effects.show(DRAIN.ground, upEffectLayer, { x: 0, y: 0 });
    this.effects.show(DRAIN.body, upEffectLayer, { x: 0, y: -50 });
    this.effects.show(DRAIN.head, upEffectLayer, { x: 0, y: -70 });
    this.reset();
  }
}
