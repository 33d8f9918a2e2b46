/*
 * Sends one missile that can touch only the target's body. The touch shows the burst at the
 * missile's own place, sends the strike and ends the player, in that order.
 */
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const MISSILE = 40006;
const BURST = 40054;

/** A missile that passes all others and bursts on the target. */
export class AttackPlayer_1052 extends ProjectilePlayerBase {
  static override readonly effectIdList = [MISSILE, BURST];

  protected override execute(): void {
    this.shoot({
      effectId: MISSILE,
      speed: 30,
      only: this.gTarget,
      focus: true,
      onTouch: (unit, { pos }) => {
        this.effects.show(BURST, 'up', pos, { facing: this.direction });
        this.strike(unit);
        this.reset();
      },
    });
  }
}
