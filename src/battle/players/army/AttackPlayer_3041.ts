import { ArmyPlayerBase } from './ArmyPlayerBase';

/** Summons soldiers at the enemy's edge of the field, beyond the size of the army. */
export class AttackPlayer_3041 extends ArmyPlayerBase {
  protected override execute(): void {
    this.summonAtEdge(!this.caster.isAttacker, Math.max(this.shareOf(this.armyMax, 1), 1));
    this.reset();
  }
}
