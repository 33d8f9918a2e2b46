import { BaseAttackPlayer } from '../BaseAttackPlayer';

/** A plain blow, as in close combat: it strikes its target at once. */
export class AttackPlayer_1000 extends BaseAttackPlayer {
  protected override execute(): void {
    this.requestCalc([this.target.id]);
    this.reset();
  }
}
