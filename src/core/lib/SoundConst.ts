/** The ids of the background music. */
export const SoundConst = {
  MAIN_CITY: '1001',
  FIGHT_MAP: '1002',
  LOGIN: '1003',
  BATTLE: '1004',
} as const;
