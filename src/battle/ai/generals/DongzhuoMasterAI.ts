/*
 * Runs a charging general whose choice of skill also looks at his side's soldiers and at a skill
 * lock. Each decision gives the order to advance, tries a skill if he acts on his own, and
 * otherwise walks or strikes; locked in auto-fight, he stays put and only tries to cast.
 */
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { SceneManager } from '../../SceneManager';
import { SkillUtil } from '../../SkillUtil';
import { AttackMasterAI } from './AttackMasterAI';
import { cast, isCooling, isInReach, SkillOrder, skillsOf } from './skillChoice';

/** A martial general who pays for one skill with his soldiers, and can break out of a skill lock with another. */
export class DongzhuoMasterAI extends AttackMasterAI {
  override tryRunAIAction(): void {
    this.orderAdvance();
    if (this.isOnItsOwn && this.tryToUseSkill()) return;
    if (this.gLivething.canUseSkill || !this.fight.isAttackerAuto) {
      this.followOrder();
      return;
    }
    this.bookTileAtBoss();
    this.tryToUseSkill();
  }

  override tryToUseSkill(order: SkillOrder = SkillOrder.DEAREST_FIRST): boolean {
    return cast(this.gLivething, this.chooseSkill(order));
  }

  private chooseSkill(order: SkillOrder): SkillVo | undefined {
    const body = this.gLivething;
    const { mp, canUseSkill } = body.vo;
    const scene = SceneManager.getInstance();
    const soldiers = this.isAttacker ? scene.gAttackerSoldierArr : scene.gDefenseSoldierArr;
    for (const skill of skillsOf(body, order)) {
      if (mp < skill.costValue || !(canUseSkill || SkillUtil.isCanIgnoreControl(skill.id))) continue;
      // The first affordable skill that cools ends the search, so cheaper ones wait for it.
      if (isCooling(body, skill)) return undefined;
      // Under a lock the reach is not checked.
      if (!canUseSkill) return skill;
      // A skill that costs no mana needs at least one soldier on his side.
      if (skill.costValue === 0 && soldiers.length === 0) return undefined;
      if (isInReach(body, skill)) return skill;
    }
    return undefined;
  }
}
