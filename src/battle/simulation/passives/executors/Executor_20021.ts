/*
 * Strengthens chosen skills of its owner at three points of a cast. `execute` first drops default
 * attacks and skills it is not meant for, then takes the one branch that belongs to the moment.
 * The last branch changes the context's shared `hurt` in place, so the hit goes on with the raised
 * value.
 */
import type { LivethingVo } from '../../../field/LivethingVo';
import { raisedBy } from '../../../rates';
import { SkillUtil } from '../../../SkillUtil';
import { soldiersOf } from '../../sides';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** Adds buffs and damage to one or two named skills. Values: their ids, and the share of damage added. */
export class Executor_20021 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.START_USE_SKILL, Moment.USE_SKILL, Moment.USE_SKILL_AND_HIT];

  protected execute(): void {
    const { owner, skillVo, moment } = this;
    const { skill: used, hurt } = this.context;
    if (!used || SkillUtil.isDefaultSkill(used.id)) return;
    // In this kind the first two values are compared as skill ids, not used as rates.
    if (used.id !== skillVo.damage_percent && used.id !== skillVo.damage_percent_2) return;
    if (moment === Moment.START_USE_SKILL) {
      this.addBuffs(skillVo.attackStartBuff, [owner]);
    } else if (moment === Moment.USE_SKILL) {
      this.addBuffs(skillVo.attackMasterBuff, [owner]);
      this.addBuffs(skillVo.attackSoliderBuff, soldiersOf(owner.isAttacker));
    } else if (hurt) {
      this.addTargetBuff();
      // Rounded down: 200 with a value of 1234 makes 224.68 and becomes 224.
      hurt.value = Math.floor(raisedBy(hurt.value, skillVo.damage_percent_3));
    }
  }

  private addBuffs(buffIds: readonly number[], units: readonly LivethingVo[]): void {
    for (const buffId of buffIds) for (const unit of units) this.addBuff(unit, buffId);
  }
}
