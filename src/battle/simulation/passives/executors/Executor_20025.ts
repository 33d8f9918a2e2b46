import { fractionOf, shareOf } from '../../../rates';
import { SimulateServerCalculatorUtil as Rules, yesOrNo } from '../../SimulateServerCalculatorUtil';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** A second hit, which may be critical and is never evaded. Values: its chance, and its share of a full hit. */
export class Executor_20025 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.USE_SKILL_AND_HIT, Moment.USE_DEFAULT_SKILL_AND_HIT];

  protected execute(): void {
    const { target, skillVo } = this;
    const { skill: used, snapshot } = this.context;
    if (!target || !used || !snapshot || !(this.chance <= fractionOf(skillVo.damage_percent))) return;
    const factor = Rules.calcCrit(used.id, snapshot, target);
    const full = Rules.withCrit(Rules.calcDamage(used.id, snapshot, target), factor);
    const extra = Math.ceil(shareOf(full, skillVo.damage_percent_2));
    this.logDamage(full, extra, ` 暴击：${yesOrNo(factor > 0)}`);
    this.makeHurt(extra);
  }
}
