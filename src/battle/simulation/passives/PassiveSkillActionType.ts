/** The moments at which passive skills act. */
export enum PassiveSkillActionType {
  /** For each general: before the cooldowns start, and after. */
  PRE_START_FIGHT = 1,
  START_FIGHT,
  /** A skill starts that is neither a default attack nor a sub-skill. */
  START_USE_SKILL,
  /** Each hit request of what is no sub-skill. */
  USE_SKILL,
  USE_DEFAULT_SKILL,
  /** For the target that evades. */
  MISS,
  /** For the caster, at each hit that does damage. */
  USE_SKILL_AND_HIT,
  USE_DEFAULT_SKILL_AND_HIT,
  /** For the struck unit: before stun and buffs, and after. */
  BE_ATTACK,
  BE_ATTACK_END,
  /** For the caster and the target, when a default attack's buff is about to set an attribute. */
  ADD_BUFF,
  BE_ADD_BUFF,
  /** The same for any other skill's. */
  ADD_BUFF_BY_SKILL,
  BE_ADD_BUFF_BY_SKILL,
}
