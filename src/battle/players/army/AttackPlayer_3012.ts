import { AttackPlayer_3082 } from './AttackPlayer_3082';

/** A night raid: in the dark, a share of the caster's soldiers gets behind the target. */
export class AttackPlayer_3012 extends AttackPlayer_3082 {
  protected override execute(): void {
    super.execute();
    this.ambush();
  }
}
