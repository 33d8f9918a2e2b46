/*
 * Sends one missile that the camera may follow. Its touch sends the strike first and then resets
 * the player, which also resets the missile.
 */
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const MISSILE = 30001;

/** A missile for the target alone. */
export class AttackPlayer_1080 extends ProjectilePlayerBase {
  static override readonly effectIdList = [MISSILE];

  protected override execute(): void {
    this.shoot({
      effectId: MISSILE,
      speed: 30,
      only: this.gTarget,
      stopsOnTouch: true,
      focus: true,
      onTouch: (unit) => {
        this.strike(unit);
        this.reset();
      },
    });
  }
}
