import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { pointOf, squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const GROUND = 30005;

/** Burning ground where the target was heading, which strikes three times and fades. */
export class AttackPlayer_2010 extends BaseAttackPlayer {
  static override readonly effectIdList = [GROUND];

  protected override execute(): void {
    const centre = tileOf(this.gTarget);
    this.focusToPoint(this.gTarget.targetPos);
    this.effects.keep(GROUND, 'down', pointOf(centre));
    const check = () => this.requestCalc(this.targetSideOn(squareAround(centre, AREA_SIZE)));
    this.checkEvery(1000, 3, check, () => this.fadeOut(700));
  }
}
