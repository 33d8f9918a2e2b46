/*
 * Keeps one looping picture on a fixed tile and sends requests at 0, 1000 and 2000 ms. After the
 * last, the picture fades for 700 ms and the cast resets.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { pointOf, squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const GROUND = 30005;
const CHECKS = { count: 3, period: 1000 };
const FADE_MS = 700;

/** Burning ground where the target was heading, which strikes three times and fades. */
export class AttackPlayer_2010 extends BaseAttackPlayer {
  static override readonly effectIdList = [GROUND];

  protected override execute(): void {
    const centre = tileOf(this.gTarget);
    this.focusToPoint(this.gTarget.targetPos);
    this.effects.keep(GROUND, 'down', pointOf(centre));
    // The centre stays, but the units are looked up at each check, so one that remains is
    // requested three times.
    const check = () => this.requestCalc(this.targetSideOn(squareAround(centre, AREA_SIZE)));
    this.checkEvery(CHECKS, check, () => this.fadeOut(FADE_MS));
  }
}
