import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { LivethingVo } from '../../field/LivethingVo';
import { SkillUtil } from '../../SkillUtil';

/** Gives a unit the passive skills that a skill names, at level 1. */
export function lendPassiveSkills(unit: LivethingVo, { passiveSkill }: SkillVo): void {
  const lent = passiveSkill.map((id) => SkillUtil.makeSkill(id));
  unit.passiveSkillList = [...unit.passiveSkillList, ...lent];
}

/** Takes them by id, so also one that the unit had before. */
export function takeBackPassiveSkills(unit: LivethingVo, { passiveSkill }: SkillVo): void {
  unit.passiveSkillList = unit.passiveSkillList.filter(({ id }) => !passiveSkill.includes(id));
}
