/*
 * Hands a shuffled pick of living enemy soldiers over to the caster's army, then shows the first
 * of them with the camera.
 */
import { AttConst } from '../../AttConst';
import { WHOLE } from '../../rates';
import { SceneManager } from '../../SceneManager';
import { shuffledLiving } from '../soldiers';
import { ArmyPlayerBase } from './ArmyPlayerBase';

const CHARM = 40019;

/** Turns enemy soldiers to the caster's side: a share of them, and more for his intellect. */
export class AttackPlayer_2112 extends ArmyPlayerBase {
  static override readonly effectIdList = [CHARM];

  protected override execute(): void {
    this.effects.show(CHARM, this.gLivething.upEffectLayer, { x: 0, y: 0 });
    const byShare = this.enemyCount * this.row.damage_percent;
    const byIntellect = this.caster.getAtt(AttConst.ATTR_INTELLECT) * this.row.damage_percent_2;
    // The two parts are added before the single rounding down, so their fractions count together.
    // One soldier is the least, even when the sum stays below one.
    const count = Math.max(Math.floor(((byShare + byIntellect) * this.multipe) / WHOLE), 1);
    const turned = shuffledLiving(!this.caster.isAttacker).slice(0, count);
    for (const soldier of turned) {
      soldier.isRobot = true;
      SceneManager.getInstance().thingChangeCamp(soldier);
    }
    // With nobody turned there is no body to find, and the camera stays put.
    this.focusOn(turned[0]);
    this.reset();
  }
}
