import { ArmyPlayerBase } from './ArmyPlayerBase';

const TROOP_ID = 3;

/** Summons soldiers of one fixed troop at the caster's own edge of the field. */
export class AttackPlayer_3051 extends ArmyPlayerBase {
  protected override execute(): void {
    this.summonAtEdge(this.caster.isAttacker, this.summonCount(), { troopId: TROOP_ID });
    this.requestOwnLiving();
    this.reset();
  }
}
