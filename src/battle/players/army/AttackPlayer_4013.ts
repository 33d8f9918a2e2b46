import { SceneManager } from '../../SceneManager';
import { idsOf, shuffledLiving } from '../soldiers';
import { ArmyPlayerBase } from './ArmyPlayerBase';

/** A share of the enemy soldiers deserts: to the caster while his army has room, else off the field. */
export class AttackPlayer_4013 extends ArmyPlayerBase {
  protected override execute(): void {
    const count = Math.max(this.shareOf(this.enemyCount), 1);
    const deserters = shuffledLiving(!this.caster.isAttacker).slice(0, count);
    const room = this.maxCount;
    for (const [index, soldier] of deserters.entries()) {
      if (index < room) SceneManager.getInstance().thingChangeCamp(soldier);
      else soldier.forceBack = true;
    }
    this.focusOn(deserters[0]);
    this.requestCalc(idsOf(this.ownSoldiers));
    this.reset();
  }
}
