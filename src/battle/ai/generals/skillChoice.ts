import type { SkillVo } from '#generals/data/skills/SkillVo';
import { CDManager } from '../../control/CDManager';
import { FightController } from '../../FightController';
import type { Livething } from '../../field/Livething';
import { SceneItemManager } from '../../field/SceneItemManager';

/** The two orders in which a general goes through its learned skills. */
export const SkillOrder = { DEAREST_FIRST: 1, CHEAPEST_FIRST: 2 } as const;
export type SkillOrder = (typeof SkillOrder)[keyof typeof SkillOrder];

/** Where a general's choice differs from the standard. */
export interface SkillHabits {
  /** A cooling skill with a cooldown of its own is passed over, instead of being waited for. */
  passesOwnCooldowns?: boolean;
  isPointless?(skill: SkillVo): boolean;
}

export function skillsOf({ vo }: Livething, order: SkillOrder): readonly SkillVo[] {
  return order === SkillOrder.DEAREST_FIRST ? vo.autoFightSkillList : vo.autoFightSkillList2;
}

export const isCooling = ({ vo }: Livething, skill: SkillVo) =>
  CDManager.getInstance().isCDing(vo.isAttacker, skill.id);

/** A skill's reach is measured to the enemy general; 0 is any distance. */
export function isInReach(body: Livething, skill: SkillVo): boolean {
  if (skill.dis === 0) return true;
  const enemy = SceneItemManager.getInstance().getAttackMaster(body);
  return enemy !== undefined && Math.abs(body.targetTile.x - enemy.targetTile.x) <= skill.dis;
}

/** The first skill that the general can pay for and that reaches. One that is cooling is waited for. */
export function chooseSkill(body: Livething, order: SkillOrder, habits: SkillHabits = {}): SkillVo | undefined {
  if (!body.canUseSkill) return undefined;
  for (const skill of skillsOf(body, order)) {
    if (body.vo.mp < skill.costValue) continue;
    if (isCooling(body, skill)) {
      if (habits.passesOwnCooldowns && skill.isSingeCD) continue;
      return undefined;
    }
    if (!habits.isPointless?.(skill) && isInReach(body, skill)) return skill;
  }
  return undefined;
}

/** Casts the chosen skill; false when there is none. */
export function cast(body: Livething, skill: SkillVo | undefined): boolean {
  if (skill) FightController.getInstance().useSkill(skill, body);
  return skill !== undefined;
}
