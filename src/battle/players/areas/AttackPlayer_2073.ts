/*
 * Does the whole cast in one call, with no time-outs. The new aim must come before the picture and
 * the square, which both use it, and the reset comes last because an ended player sends nothing.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const BLAST = 40025;

/** A blast around the enemy general. */
export class AttackPlayer_2073 extends BaseAttackPlayer {
  static override readonly effectIdList = [BLAST];

  /** It sends no use notice. */
  protected override useSkill(): void {}

  protected override execute(): void {
    this.aimAtEnemyGeneral();
    this.effects.show(BLAST, 'depth', this.gTarget);
    this.requestCalc(this.enemiesOn(squareAround(tileOf(this.gTarget), AREA_SIZE)));
    this.reset();
  }
}
