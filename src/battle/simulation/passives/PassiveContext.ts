import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { AttrIntSocketVo, BattleHurtSocketVo } from '#protocol';
import type { AttDicVo } from '../../field/AttDicVo';

/** What a moment carries to the passive skills that act at it. */
export interface PassiveContext {
  /** The other unit concerned. */
  targetId?: number;
  /** The skill being used. */
  skill?: SkillVo;
  /** Its caster's attributes. */
  snapshot?: AttDicVo;
  /** The request's chance, in parts of `FightConst.PROBABILITY_SCALE`. Without one every test of chance fails. */
  probability?: number;
  /** The hit that is about to be sent; an executor may change its value and type. */
  hurt?: BattleHurtSocketVo;
  /** The value that a buff is about to set; an executor may change it. */
  attr?: AttrIntSocketVo;
}
