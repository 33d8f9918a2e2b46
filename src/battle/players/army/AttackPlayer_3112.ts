import { WHOLE } from '../../rates';
import { SeedRandom } from '../../SeedRandom';
import { shuffledLiving } from '../soldiers';
import { tileOf } from '../tiles';
import { ArmyPlayerBase } from './ArmyPlayerBase';
import { ringsAround } from './placings';

/** A gamble: soldiers who count as the army's own come, or as many of the caster's die. */
export class AttackPlayer_3112 extends ArmyPlayerBase {
  protected override execute(): void {
    if (SeedRandom.random() < this.row.damage_percent_2 / WHOLE) {
      this.summon(ringsAround(tileOf(this.gLivething), this.side), this.summonCount(), { isRobot: false });
    } else {
      const count = Math.max(this.shareOf(this.armyMax), 1);
      for (const soldier of shuffledLiving(this.caster.isAttacker).slice(0, count)) soldier.hp = 0;
    }
    this.reset();
  }
}
