/*
 * Places new soldiers in growing squares around one shuffled soldier of the target's side, or
 * around the target himself when that soldier has no body.
 */
import { bodyOf, shuffledLiving } from '../soldiers';
import { tileOf } from '../tiles';
import { ArmyPlayerBase } from './ArmyPlayerBase';
import { ringsAround } from './placings';

/** Summons soldiers around a random soldier of the target's side. */
export class AttackPlayer_4019 extends ArmyPlayerBase {
  protected override execute(): void {
    const count = this.summonCount();
    const centre = bodyOf(shuffledLiving(this.target.isAttacker)[0]) ?? this.gTarget;
    this.focusToPoint(centre.targetPos);
    this.summon(ringsAround(tileOf(centre), this.side), count);
    // The calculation names the two generals, not the new soldiers.
    this.requestCalc([this.caster.id, this.target.id]);
    this.reset();
  }
}
