/** The tabs of the hub of the first seven days. */
export const SEVEN_TARGET_TYPE = { SEVEN_BOSS: 1 } as const;
