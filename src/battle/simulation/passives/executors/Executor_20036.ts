import { fractionOf, raisedBy } from '../../../rates';
import { SeedRandom } from '../../../SeedRandom';
import { BuffConst } from '../../buffs/BuffConst';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** Now and then a skill's hit, buff or count is stronger. Values: the chance, and the share added. */
export class Executor_20036 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.USE_SKILL_AND_HIT, Moment.ADD_BUFF_BY_SKILL];

  /** Every read draws. */
  override get multipe(): number {
    return this.draw() ? fractionOf(this.skillVo.damage_percent_2) : 0;
  }

  protected execute(): void {
    if (!this.draw()) return;
    const { target } = this;
    const { hurt, attr } = this.context;
    const bonus = this.skillVo.damage_percent_2;
    if (hurt) hurt.value = Math.ceil(raisedBy(hurt.value, bonus));
    if (!attr || !target) return;
    // Measured on the buff's target: the snapshot has the caster's values, as they were at the cast.
    const key = attr.key.value;
    const current = target.getAtt(key);
    attr.value = Math.floor(current + BuffConst.getMaxValue(target, key, raisedBy(attr.value - current, bonus)));
  }

  private draw(): boolean {
    return SeedRandom.random() <= fractionOf(this.skillVo.damage_percent);
  }
}
