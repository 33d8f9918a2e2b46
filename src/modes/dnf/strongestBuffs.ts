import { FightConfigManager } from '#battle/FightConfigManager';
import type { BuffConfigVo } from '#battle/simulation/buffs/BuffConfigVo';

/** The buffs that a skill gives to its own side: the general's, then the soldiers'. */
export function buffsOfSkill(skillId: number): BuffConfigVo[] {
  const tables = FightConfigManager.getInstance();
  const skill = tables.getSkillConfigVo(skillId);
  const ids = skill ? [...skill.attackMasterBuff, ...skill.attackSoliderBuff] : [];
  return ids.flatMap((id) => tables.getBuffConfigVo(id) ?? []);
}

const isSameKind = (a: BuffConfigVo, b: BuffConfigVo) =>
  a.effectType === b.effectType && a.effectAttType === b.effectAttType && a.effectAttValueType === b.effectAttValueType;

/** The ids of the skills' buffs, and of each kind only the strongest, in the place of the first of its kind. */
export function strongestBuffs(skillIds: readonly number[]): number[] {
  const shown: BuffConfigVo[] = [];
  for (const buff of skillIds.flatMap(buffsOfSkill)) {
    const place = shown.findIndex((other) => isSameKind(other, buff));
    if (place < 0) shown.push(buff);
    else if (buff.effectAttValue > shown[place].effectAttValue) shown[place] = buff;
  }
  return shown.map(({ id }) => id);
}
