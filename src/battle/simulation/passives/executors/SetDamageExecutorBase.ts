import { shareOf } from '../../../rates';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

const CHANCE = 0.3;
/** A tenth. */
const SHARE = 1000;

/** The effect of an equipment set: now and then a hit takes a share of the owner's force or intellect on top. */
export abstract class SetDamageExecutorBase extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.USE_DEFAULT_SKILL_AND_HIT, Moment.USE_SKILL_AND_HIT];

  /** The attribute, and the words of the log. */
  protected abstract readonly set: { key: number; name: string; totalName: string };

  protected execute(): void {
    const { target, set } = this;
    if (!target || !(this.chance <= CHANCE)) return;
    const total = this.owner.getTotal(set.key);
    const extra = Math.ceil(shareOf(total, SHARE));
    this.lowerHp(target, extra);
    this.writeLog(() => [set.name, `攻击者${set.totalName}:${total}`, `目标:${target.id} 受到伤害：${extra}`]);
  }
}
