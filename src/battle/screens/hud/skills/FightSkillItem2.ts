/*
 * Reuses the sweep, lock and tap handling of `FightSkillItem` by overriding the places where it
 * asks whose button it is and how long the skill still cools.
 */
import { CDManager } from '../../../control/CDManager';
import { LivethingVo } from '../../../field/LivethingVo';
import { SceneManager } from '../../../SceneManager';
import { FightSkillItem } from './FightSkillItem';

/** The skill button of the attacker's sub-general: it follows his own cooldown, and goes dark when he falls. */
export class FightSkillItem2 extends FightSkillItem {
  protected override get oddTime(): number {
    const { gVo: skill, gLivethingVo: unit } = this;
    return skill && unit ? CDManager.getInstance().getSingleOddCdTime(unit.id, skill.id) : 0;
  }

  protected override get isUnusable(): boolean {
    return super.isUnusable || Boolean(this.gLivethingVo?.isDead);
  }

  protected override configUI(): void {
    super.configUI();
    // The mana check of the base class still applies; just the number is hidden.
    this.face.costLabel.visible = false;
  }

  protected override getLivethingVo(): LivethingVo | undefined {
    return SceneManager.getInstance().attackerSubMaster;
  }

  protected override addEvent(unit: LivethingVo): void {
    // No ticks may be running when he falls, so his death has to trigger the drawing itself.
    this.listen(unit, LivethingVo.DEAD, this.onFrameCallback);
    this.listen(CDManager.getInstance(), CDManager.CHANGE_SINGLE_CD, ({ data: unitId }) => {
      if (unitId === unit.id) this.onStartCdHandler();
    });
  }
}
