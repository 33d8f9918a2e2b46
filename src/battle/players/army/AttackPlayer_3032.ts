/*
 * Offers tiles in growing squares around the caster himself, and places no more soldiers than his
 * army has room for.
 */
import { tileOf } from '../tiles';
import { ArmyPlayerBase } from './ArmyPlayerBase';
import { ringsAround } from './placings';

/** Summons soldiers around the caster. */
export class AttackPlayer_3032 extends ArmyPlayerBase {
  protected override execute(): void {
    this.summon(ringsAround(tileOf(this.gLivething), this.side), this.summonCount());
    this.requestOwnLiving();
    this.reset();
  }
}
