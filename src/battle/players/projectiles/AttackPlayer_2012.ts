/*
 * Fires balls at 0, 60, 120, 180 and 240 ms, each from its own timer; only the last asks for the
 * camera.
 */
import { range } from '../tiles';
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const BALL = 30003;
const COUNT = 5;
const GAP_MS = 60;

/** Five balls one after the other, each for the first enemy in its way. */
export class AttackPlayer_2012 extends ProjectilePlayerBase {
  static override readonly effectIdList = [BALL];

  /**
   * Shared by the whole volley: the fifth hit, from whichever ball, resets the player.
   */
  private readonly countHit = this.endAfter(COUNT);

  protected override execute(): void {
    for (const index of range(COUNT)) this.setTimeout(() => this.showEffect(index === COUNT - 1), GAP_MS * index);
  }

  private showEffect(focus: boolean): void {
    this.shoot({
      effectId: BALL,
      speed: 30,
      stopsOnTouch: true,
      focus,
      onTouch: (unit) => {
        this.strike(unit);
        this.countHit();
      },
    });
  }
}
