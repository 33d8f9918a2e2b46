/*
 * Shows the combo picture and sets five timers 200 ms apart, each of which takes a pose if the
 * caster still lives. The last pose, due at 800 ms, sets off the flight 200 ms later. The touch
 * then starts five strikes 100 ms apart, and the last of them ends the player.
 */
import type { LivethingVo } from '../../field/LivethingVo';
import { COMBO, comboPoint, comboPose } from '../combo';
import { range } from '../tiles';
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const FLYING_STRIKE = 40060;
const HIT_COUNT = 5;
const HIT_GAP_MS = 100;

/** A combo of five poses, then a flying strike that hits the target five times. */
export class AttackPlayer_4000 extends ProjectilePlayerBase {
  static override readonly effectIdList = [COMBO.effectId, FLYING_STRIKE];

  protected override execute(): void {
    for (const index of range(COMBO.count)) this.setTimeout(() => this.attack(index), COMBO.gap * index);
    this.effects.show(COMBO.effectId, 'depth', comboPoint(this.gLivething, this.side), { facing: this.side });
  }

  private attack(index: number): void {
    if (this.caster.isDead) {
      this.reset();
      return;
    }
    comboPose(this.gLivething, this.gTarget);
    // Set here and not in `execute`, so the strike flies only if the caster lived to the last
    // pose.
    if (index === COMBO.count - 1) this.setTimeout(() => this.fly(), COMBO.gap);
  }

  private fly(): void {
    this.shoot({
      effectId: FLYING_STRIKE,
      speed: 25,
      pictureAt: comboPoint(this.gLivething, this.side),
      look: { facing: this.side },
      only: this.gTarget,
      focus: true,
      onTouch: (unit) => this.effTouch(unit),
    });
  }

  private effTouch(unit: LivethingVo): void {
    const countHit = this.endAfter(HIT_COUNT);
    // The strike comes before the count, because the fifth count resets the player.
    const hit = () => {
      this.strike(unit);
      countHit();
    };
    for (const index of range(HIT_COUNT)) this.setTimeout(hit, HIT_GAP_MS * index);
  }
}
