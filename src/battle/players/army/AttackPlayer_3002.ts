/*
 * Offers tiles in growing squares around the target, each from its far side; a full army makes the
 * count zero and nobody comes.
 */
import { tileOf } from '../tiles';
import { ArmyPlayerBase } from './ArmyPlayerBase';
import { ringsAround } from './placings';

/** Summons soldiers around the target. */
export class AttackPlayer_3002 extends ArmyPlayerBase {
  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    this.summon(ringsAround(tileOf(this.gTarget), this.side), this.summonCount());
    this.requestOwnLiving();
    this.reset();
  }
}
