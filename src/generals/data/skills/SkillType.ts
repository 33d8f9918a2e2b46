/** Where a skill comes from. */
export const SkillType = {
  DEFAULT_SKILL: 0,
  ACTIVE_SKILL: 1,
  STEPUP_SKILL: 2,
  AWAKEN_SKILL: 3,
  ADVISER_SKILL: 4,
  SUIT_SKILL: 5,
  /** Of an officer rank. */
  JUEWEI_SKILL: 6,
  SPECIAL_SKILL: 7,
} as const;
