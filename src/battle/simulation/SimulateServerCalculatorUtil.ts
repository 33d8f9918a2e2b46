import { SkillCalcType } from '#generals/data/skills/SkillCalcType';
import { AttConst } from '../AttConst';
import type { FightLogVo } from '../control/log/FightLogVo';
import { FightManager } from '../FightManager';
import type { AttDicVo } from '../field/AttDicVo';
import type { LivethingVo } from '../field/LivethingVo';
import { fractionOf, raisedBy, WHOLE } from '../rates';
import { SeedRandom } from '../SeedRandom';
import { SkillUtil } from '../SkillUtil';
import { word } from './logTexts';

/** The attributes that decide a default attack, and their names in the log. */
const DEFAULT_ATTACK = {
  hit: AttConst.ATTR_HIT,
  evade: AttConst.ATTR_EVADE,
  crit: AttConst.ATTR_CRIT,
  critDefence: AttConst.ATTR_CRIT_DEFENCE,
  critDamage: AttConst.ATTR_CRIT_DAMAGE,
  dizzy: AttConst.ATTR_FORCE_DIZZY,
  name: '普攻',
  defenceName: '抗暴击率',
  stunSource: 'byDefaultAttack',
} as const;

const SKILL = {
  hit: AttConst.ATTR_SKILL_HIT,
  evade: AttConst.ATTR_SKILL_EVADE,
  crit: AttConst.ATTR_SKILL_CRIT,
  critDefence: AttConst.ATTR_CRIT_SKILL_DEFENCE,
  critDamage: AttConst.ATTR_SKILL_CRIT_DAMAGE,
  dizzy: AttConst.ATTR_SKILL_DIZZY,
  name: '技能',
  defenceName: '技能抗暴击率',
  stunSource: 'bySkill',
} as const;

const DAMAGE_KEYS = new Map<number, number>([
  [SkillCalcType.CALC_TYPE_FORCE, AttConst.ATTR_FORCE],
  [SkillCalcType.CALC_TYPE_INTELLECT, AttConst.ATTR_INTELLECT],
]);

const keysOf = (skillId: number) => (SkillUtil.isDefaultSkill(skillId) ? DEFAULT_ATTACK : SKILL);

export const yesOrNo = (answer: boolean) => (answer ? '是' : '否');

/** The rules of one hit. Evasion, critical hit and stun each take one seeded draw, whatever their chance. */
export class SimulateServerCalculatorUtil {
  /** True when the target evades. */
  static calcEvade(skillId: number, snapshot: AttDicVo, target: LivethingVo, log?: FightLogVo): boolean {
    const draw = SeedRandom.random();
    const keys = keysOf(skillId);
    const hit = fractionOf(snapshot.getAtt(keys.hit));
    const evade = fractionOf(target.getAtt(keys.evade));
    const evades = draw > hit - evade;
    log?.addContent(`闪避判断-->${yesOrNo(evades)}`);
    log?.addContent(`    闪避随机数:${draw} ${keys.name}命中率：${hit} ${keys.name}闪避率：${evade}`);
    return evades;
  }

  /** The share that a critical hit adds to the damage; 0 when the hit is not critical. */
  static calcCrit(skillId: number, snapshot: AttDicVo, target: LivethingVo, log?: FightLogVo): number {
    const draw = SeedRandom.random();
    const keys = keysOf(skillId);
    const crit = fractionOf(snapshot.getAtt(keys.crit));
    const defence = fractionOf(target.getAtt(keys.critDefence));
    const isCrit = crit - defence >= draw;
    const factor = isCrit ? fractionOf(snapshot.getAtt(keys.critDamage)) : 0;
    log?.addContent(`暴击判断-->${yesOrNo(isCrit)}`);
    log?.addContent(
      `    暴击随机数:${draw} ${keys.name}暴击率：${crit} ${keys.defenceName}：${defence}${isCrit ? ` 暴击系数：${factor}` : ''}`,
    );
    return factor;
  }

  /** True when the hit stuns. Unlike the other rules it reads the caster as it is now. */
  static calcStun(skillId: number, caster: LivethingVo, target: LivethingVo, log?: FightLogVo): boolean {
    const keys = keysOf(skillId);
    const resist = fractionOf(target.getAtt(AttConst.ATTR_CONTROL_RESIST));
    const chance = fractionOf(caster.getAtt(keys.dizzy)) - resist;
    const draw = SeedRandom.random();
    if (chance < draw) return false;
    log?.addContent(word('stun') + word(keys.stunSource) + word('stunRoll', '', draw, chance, resist));
    return true;
  }

  /** Force against force, or intellect against intellect. At least 1, except for a skill that does no damage. */
  static calcDamage(skillId: number, snapshot: AttDicVo, target: LivethingVo, log?: FightLogVo): number {
    const { caster } = snapshot;
    const skill =
      caster?.getSkillVo(skillId) ??
      caster?.getTempSkillVo(skillId) ??
      FightManager.configDataProxy.getSkillConfigVo(skillId);
    const key = DAMAGE_KEYS.get(skill?.calcType ?? SkillCalcType.CALC_TYPE_NONE);
    if (!skill || key === undefined) return 0;
    const attack = snapshot.getTotal(key);
    const defence = target.getTotal(key);
    const exact = (attack * attack * skill.damage_percent) / (Math.max(1, attack + defence) * WHOLE);
    const damage = Math.max(1, Math.ceil(exact));
    log?.addContent(`攻:${attack} 防:${defence} 系数:${fractionOf(skill.damage_percent)} 伤害:${damage}`);
    return damage;
  }

  /** The damage with the factor that `calcCrit` gave. */
  static withCrit(damage: number, factor: number): number {
    return Math.ceil(raisedBy(damage, Math.round(factor * WHOLE)));
  }
}
