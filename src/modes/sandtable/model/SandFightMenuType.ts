/** What a player can do with a building or a camp. */
export const SandFightMenuType = {
  DETAILS: 'details',
  SEARCH: 'search',
  GUARD: 'guard',
  RETREAT: 'retreat',
  ATTACK_BACK: 'attackBack',
  ATTACK: 'attack',
  ATTACK_MON: 'attackMon',
} as const;
export type SandFightMenuType = (typeof SandFightMenuType)[keyof typeof SandFightMenuType];
