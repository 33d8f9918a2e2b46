import { FightUtil } from '../../FightUtil';
import { SceneManager } from '../../SceneManager';
import { idsOf } from '../soldiers';
import { ArmyPlayerBase } from './ArmyPlayerBase';

/** Reaches the caster's whole side, the target, and a random share of the enemy soldiers. */
export class AttackPlayer_3072 extends ArmyPlayerBase {
  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    const count = Math.max(this.shareOf(this.enemyCount), 1);
    // The scene's own list keeps the new order, and later draws depend on that.
    FightUtil.randomArray(SceneManager.getInstance().getArmy(!this.caster.isAttacker).soldiers);
    this.requestCalc(idsOf([this.caster, this.target, ...this.ownSoldiers, ...this.enemySoldiers.slice(0, count)]));
    this.reset();
  }
}
