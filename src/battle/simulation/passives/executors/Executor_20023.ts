/*
 * Raises the damage in the context's shared `hurt`, and keeps in the battle's `firstHits` which
 * request of an owner has that right.
 */
import { raisedBy } from '../../../rates';
import { SimulateSeverFightManager } from '../../SimulateSeverFightManager';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** The owner's first hitting request of a battle does more damage, to all its targets. Value: the share added. */
export class Executor_20023 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.USE_SKILL_AND_HIT, Moment.USE_DEFAULT_SKILL_AND_HIT];

  protected execute(): void {
    const { owner, chance } = this;
    const { skill: used, hurt } = this.context;
    if (!used || !hurt) return;
    const { firstHits } = SimulateSeverFightManager.getInstance();
    const first = firstHits.get(owner.id);
    // Skill id and chance together tell the request: its further targets bring the same pair and
    // pass, while a later cast of the same skill with another chance is turned away.
    if (first && (first.skillId !== used.id || first.chance !== chance)) return;
    firstHits.set(owner.id, { skillId: used.id, chance });
    const before = hurt.value;
    // Rounded up: 200 with 1234 makes 224.68 and becomes 225.
    hurt.value = Math.ceil(raisedBy(before, this.skillVo.damage_percent));
    this.logDamage(before, hurt.value);
  }
}
