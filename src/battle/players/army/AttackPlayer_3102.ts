import { ArmyPlayerBase } from './ArmyPlayerBase';

/** A share of the caster's soldiers gets behind the target. */
export class AttackPlayer_3102 extends ArmyPlayerBase {
  protected override execute(): void {
    this.ambush();
    this.requestOwnLiving();
    this.reset();
  }
}
