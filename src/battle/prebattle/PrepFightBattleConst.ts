import { PrepFightBattleConst as ServerKinds } from '#protocol';

const FIRST_TEAM_KIND = 1000;

/** The kinds of battle, the screens that only set a team, and the links of the defeat panel. */
export const PrepFightBattleConst = {
  ...ServerKinds,

  BATTLE_TYPE_SAND_GUARD: 1001,
  BATTLE_TYPE_COUNTRY_WAR_ATTR: 1002,
  BATTLE_TYPE_COUNTRY_WAR_DEFEN: 1003,
  BATTLE_TYPE_COUNTRY_WAR_AUTO: 1004,
  BATTLE_TYPE_TRAVEL: 1005,
  BATTLE_TYPE_ROYAL_BATTLE_ATTR: 1006,
  BATTLE_TYPE_ROYAL_BATTLE_DEFEN: 1007,
  BATTLE_TYPE_ASHRAM: 1008,
  BATTLE_TYPE_MELEE_DISPOSE: 1009,
  BATTLE_TYPE_CLIENT_DNF: 1010,

  TYPE_MATSER_STEP: 10001,
  TYPE_MATSER_STAR: 10002,
  TYPE_MATSER_XIULIAN: 10003,
  TYPE_MATSER_LVLUP: 10004,
  TYPE_PUB: 10005,
  TYPE_EQUIP_STRENG: 10006,

  /** Such a kind only sets a team, and does not fit the 8 bits that the battle messages have for a kind. */
  isTeamKind(battleType: number): boolean {
    return battleType >= FIRST_TEAM_KIND;
  },
} as const;
