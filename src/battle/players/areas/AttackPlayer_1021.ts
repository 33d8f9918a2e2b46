import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileAt } from '../tiles';

const BURST = 40046;
const SQUARE_SIZE = 11;

/** A burst on all enemies in a wide square around the caster. */
export class AttackPlayer_1021 extends BaseAttackPlayer {
  static override readonly effectIdList = [BURST];

  protected override execute(): void {
    this.effects.show(BURST, 'up', this.casterMiddle);
    this.requestCalc(this.enemiesOn(squareAround(tileAt(this.gLivething.pixelPos), SQUARE_SIZE)));
    this.reset();
  }
}
