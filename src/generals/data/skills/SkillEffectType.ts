/** What a skill does to its target. */
export const SkillEffectType = { DAMAGE: 0, ADD_HP: 1, ADD_MP: 2 } as const;
