import { FightManager } from '../../../FightManager';
import { SceneItemManager } from '../../../field/SceneItemManager';
import { FightPlayerUtil } from '../../../players/FightPlayerUtil';
import { shareOf } from '../../../rates';
import { SkillUtil } from '../../../SkillUtil';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/**
 * Casts a second skill, free of cost, when the owner starts one. Values: the share of the attribute that it strikes
 * with, how often in a battle (0: always), and the skill's id.
 */
export abstract class ExtraSkillExecutorBase extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.START_USE_SKILL];

  protected abstract readonly scaledKey: number;

  protected execute(): void {
    const { owner, skillVo, scaledKey } = this;
    // An extra skill that is also one of the owner's own would set itself off without end.
    if (owner.tempskillList.has(this.context.skill?.id ?? 0)) return;
    if (!this.countUse(skillVo.damage_percent_2 || Number.POSITIVE_INFINITY)) return;
    const extra = SkillUtil.makeSkill(skillVo.damage_percent_3, skillVo.lv, true);
    owner.tempskillList.set(extra.id, extra);
    const bodies = SceneItemManager.getInstance();
    const general = owner.isAttacker ? bodies.attackMaster : bodies.defensiveMaster;
    const player = general && FightPlayerUtil.getAttackPlayer(general, extra, undefined, undefined, true);
    if (!player) return;
    player.play();
    const snapshot = FightManager.getInstance().getUseSkillAtt(player.calcAttKey);
    snapshot?.setAtt(scaledKey, Math.ceil(shareOf(snapshot.getAtt(scaledKey), skillVo.damage_percent)));
  }
}
