export const BuffType = { TYPE_BUFF: 1, TYPE_DEBUFF: 2 } as const;

export const BuffEffectType = { ADD_ATT: 1, REDUCE_ATT: 2, CHANGE_STATE: 3 } as const;

/** A buff's value is an amount, or a share in 1/10000. */
export const BuffEffectValue_TYPE = { FIXED: 0, PROPORTION: 1 } as const;

export const BuffEffectParam_STATE = {
  DIZZY: 1,
  IMMOBILIZED: 2,
  CHAOS: 3,
  FEAR: 4,
  INVINCIBLE: 5,
  NO_DEBUFF: 6,
  NO_USE_SKILL: 7,
  /** Gains no mana. */
  PALSY: 8,
} as const;

export const BuffExecuteType = {
  NORMAL: 0,
  /** Applies once for every soldier that the side loses, as does `CHANGE_SOLDIER_COUNT`. */
  SOLDIER_DEAD: 1,
  /** Ends when its unit is struck. */
  BEATTACK_RESET: 2,
  CHANGE_SOLDIER_COUNT: 3,
  ADD_MP: 4,
  RELY_BUFF: 5,
} as const;
