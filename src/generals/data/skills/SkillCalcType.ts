/** The attribute from which a skill's damage is worked out. */
export const SkillCalcType = { CALC_TYPE_NONE: 0, CALC_TYPE_FORCE: 1, CALC_TYPE_INTELLECT: 2 } as const;
