import { FightManager } from '../../FightManager';
import type { LivethingVo } from '../../field/LivethingVo';
import { SceneManager } from '../../SceneManager';
import type { PassiveContext } from './PassiveContext';
import type { PassiveSkillActionType } from './PassiveSkillActionType';
import { type ExecutorClass, PassiveSkillManager } from './PassiveSkillManager';

/** Runs the passive skills of a unit. */
export class PassiveSkillUtil {
  /** Lets each passive skill that acts at this moment do so, in list order, while unit and target live. */
  static checkPassiveSkill(unitId: number, moment: PassiveSkillActionType, context: PassiveContext = {}): void {
    const scene = SceneManager.getInstance();
    const unit = scene.getLivethingVo(unitId);
    if (!unit) return;
    // A copy: a cast that a passive skill starts may lend the unit further ones.
    for (const skill of [...unit.passiveSkillList]) {
      const Executor = PassiveSkillUtil.getPassiveSkillClass(skill.id);
      if (!Executor?.ActionType.includes(moment) || unit.isDead) continue;
      const target = context.targetId ? scene.getLivethingVo(context.targetId) : undefined;
      if (context.targetId && (!target || target.isDead)) return;
      new Executor().create(skill, unit, moment, target, context);
    }
  }

  static getPassiveSkillClass(skillId: number): ExecutorClass | undefined {
    const row = FightManager.configDataProxy.getSkillConfigVo(skillId);
    return row && PassiveSkillManager.getInstance().classes.get(row.expression_id);
  }

  /** What the caster's passive skills add to the multiplier of one cast. It may draw, so ask once a cast. */
  static getMultipe(caster: LivethingVo): number {
    let sum = 0;
    for (const skill of caster.passiveSkillList) {
      const Executor = PassiveSkillUtil.getPassiveSkillClass(skill.id);
      if (!Executor) continue;
      const executor = new Executor();
      executor.create(skill, caster);
      sum += executor.multipe;
      executor.reset();
    }
    return sum;
  }
}
