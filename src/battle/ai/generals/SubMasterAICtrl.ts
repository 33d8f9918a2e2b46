/*
 * Walks along its row like a general, but tries its skill before it strikes or moves. Ahead of
 * both it checks whether its own general is retreating into it, and if so steps toward its own
 * edge first.
 */
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { CDManager } from '../../control/CDManager';
import { FightState } from '../../FightState';
import { SkillUtil } from '../../SkillUtil';
import { RowBoundAICtrl } from './RowBoundAICtrl';
import { cast, isInReach } from './skillChoice';

/** A sub-general: he strikes past his allies, casts his one skill for free, and makes way for his general's retreat. */
export class SubMasterAICtrl extends RowBoundAICtrl {
  override get defaultSkillVo(): SkillVo | undefined {
    return this.gLivething.vo.getSkillVo(0);
  }

  override tryRunAIAction(): void {
    if (this.gLivething.isMoving) return;
    if (this.blocksRetreat) this.tryBackMove();
    if (!this.isOnItsOwn || !this.tryToUseSkill()) super.tryRunAIAction();
  }

  override tryBackMove(): void {
    // The direction comes from the side, not from getMoveXDir, which would point at the target
    // while the unit's own order is still to attack.
    this.backAlongRow(this.homeward);
  }

  tryToUseSkill(): boolean {
    const body = this.gLivething;
    const skill = body.vo.skillList.find(({ id }) => !SkillUtil.isDefaultSkill(id));
    if (!body.canUseSkill || !skill || CDManager.getInstance().singleSkillIsCDing(body.vo.id, skill.id)) return false;
    return isInReach(body, skill) && cast(body, skill);
  }

  protected override blocksLine(): boolean {
    return false;
  }

  private get homeward(): number {
    return this.isAttacker ? -1 : 1;
  }

  private get blocksRetreat(): boolean {
    const body = this.gLivething;
    const master = this.bodies.getMyMaster(body);
    if (master?.state !== FightState.BACK) return false;
    // For an attacker in column 9 with his general in column 10 the sign is -1, the way home, and
    // the gap is 1, so he blocks.
    return Math.sign(body.x - master.x) === this.homeward && Math.abs(body.tilePos.x - master.tilePos.x) <= 1;
  }
}
