/** The ids of the buff table. The client itself names the first two. */
export const BUFF = {
  stun: 130,
  invincible: 124,
  drums: 101,
  shield: 102,
  silence: 103,
  vengeance: 104,
  healing: 105,
  restraint: 106,
  weakness: 107,
  veteran: 108,
};

/** The buff of an adviser's skill has the skill's id. */
export const lastingBuffOf = (skillId: number) => skillId;

/** The effects that buffs show. */
export const BUFF_EFFECT = { stars: 41001, fervour: 41002, seal: 41003, healing: 41004, sinking: 41005, halo: 41006 };
