import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const BLAST = 40025;

/** The blast around the enemy general that other skills set off; it sends no use notice. */
export class AttackPlayer_2073 extends BaseAttackPlayer {
  static override readonly effectIdList = [BLAST];

  override play(): void {
    this.aimAtEnemyGeneral();
    this.effects.show(BLAST, 'depth', this.gTarget);
    this.requestCalc(this.enemiesOn(squareAround(tileOf(this.gTarget), AREA_SIZE)));
    this.reset();
  }
}
