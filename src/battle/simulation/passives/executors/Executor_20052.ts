import { fractionOf, shareOf } from '../../../rates';
import { SeedRandom } from '../../../SeedRandom';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** Now and then a blow is capped. Values: the chance, and the cap as a share of the owner's maximum hit points. */
export class Executor_20052 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.BE_ATTACK];

  protected execute(): void {
    const { owner, skillVo } = this;
    const { hurt } = this.context;
    if (SeedRandom.random() > fractionOf(skillVo.damage_percent) || !hurt) return;
    const before = hurt.value;
    hurt.value = Math.min(before, Math.ceil(shareOf(owner.hpMax, skillVo.damage_percent_2)));
    this.logDamage(before, hurt.value);
  }
}
