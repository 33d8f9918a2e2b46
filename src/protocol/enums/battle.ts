import type { ValueOf } from './ValueOf';

/** The kinds of battle that `cityType` carries. */
export const PrepFightBattleConst = {
  BATTLE_TYPE_NOMAL: 1,
  BATTLE_TYPE_DUP: 2,
  BATTLE_TYPE_DUP_EXPEDITION: 3,
  BATTLE_TYPE_SAND: 4,
  BATTLE_TYPE_ARENA: 5,
  BATTLE_TYPE_GENERAL: 6,
  BATTLE_TYPE_HERO: 7,
  BATTLE_TYPE_WORLD_BOSS: 8,
  BATTLE_TYPE_DUP_STEP: 9,
  BATTLE_TYPE_DUP_CRUSADE: 10,
  BATTLE_TYPE_SUDDEN: 11,
  BATTLE_TYPE_DUP_COMPETITION: 12,
  BATTLE_TYPE_DUP_ELITE: 13,
  BATTLE_TYPE_DUP_MILITARY: 14,
  BATTLE_TYPE_SEVEN_BOSS: 15,
  BATTLE_TYPE_DUP_GOSSIP: 16,
  BATTLE_TYPE_BI_WU: 17,
  BATTLE_TYPE_MELEE: 18,
  BATTLE_TYPE_DNF: 19,
  BATTLE_TYPE_DUP_CUTAREA: 20,
  BATTLE_TYPE_DEFENSE: 21,
  BATTLE_TYPE_DUP_TRIAL: 22,
} as const;

/** The attribute keys of generals and battle units; a key's shown form lies 150 above it. Rates count in 1/10000. */
export const AttConst = {
  ATTR_HP_MAX: 101,
  ATTR_FORCE: 102,
  ATTR_INTELLECT: 103,
  ATTR_COMMANDER: 104,
  ATTR_MP_MAX: 105,
  ATTR_ARMY_MAX: 106,
  ATTR_HP_NOW: 107,
  ATTR_ARMY_NOW: 108,
  ATTR_MP_NOW: 109,
  ATTR_CRIT: 120,
  /** What a critical default attack adds to its damage. */
  ATTR_CRIT_DAMAGE: 121,
  ATTR_HIT: 122,
  ATTR_EVADE: 123,
  ATTR_SPEED_INC: 124,
  ATTR_SPEED_DEC: 125,
  ATTR_SHIELD: 126,
  ATTR_SHIELD_MAX: 127,
  ATTR_FORCE_INC: 128,
  ATTR_INTELLECT_INC: 129,
  ATTR_COMMANDER_INC: 130,
  ATTR_CD_DEC: 131,
  /** Lengthens cooldowns. */
  ATTR_CD_ADD_DEC: 132,
  /** Lowers healing, despite its name. */
  ATTR_HEAL_INC: 133,
  ATTR_SKILL_EVADE: 134,
  ATTR_CRIT_DEFENCE: 135,
  ATTR_SKILL_CRIT: 136,
  ATTR_CRIT_SKILL_DEFENCE: 137,
  /** The chance that a default attack stuns. */
  ATTR_FORCE_DIZZY: 138,
  ATTR_SKILL_DIZZY: 139,
  ATTR_CONTROL_RESIST: 140,
  // A state holds while its value is not 0.
  STATE_CAN_NOT_MOVE: 151,
  STATE_CAN_NOT_ATTACK: 152,
  STATE_CAN_NOT_USE_SKILL: 153,
  STATE_CAN_NOT_ADD_MP: 154,
  STATE_CHAOS: 155,
  STATE_FEAR: 156,
  STATE_INVINCIBLE: 157,
  STATE_NO_DEBUFF: 158,
  ATTR_SKILL_HIT: 174,
  ATTR_SKILL_CRIT_DAMAGE: 175,
  /** 10000 leaves the cooldown of a default attack as it is. */
  ATTR_ATT_SPEED: 190,
  /** Pixels a second. */
  ATTR_SPEED: 191,
  ATTR_SHOW_HP_MAX: 251,
  ATTR_SHOW_FORCE: 252,
  ATTR_SHOW_INTELLECT: 253,
  ATTR_SHOW_COMMANDER: 254,
} as const;

export const BattleSide = { ATTACK: 1, DEFENSE: 2 } as const;
export type BattleSide = ValueOf<typeof BattleSide>;

/** The result of a fight that its attackers have won; any other is a defeat. */
export const ATTACK_WON = 1;

/** How a fight has ended for the player, in his reports. `WATCHED`: without his generals. */
export const ReportResult = { LOST: 0, WON: 1, WATCHED: 2 } as const;

/** `BAO_JI` is a critical hit. */
export const FightHurtType = { HP: 1, BAO_JI: 2, MISS: 3, IMMUNE: 4, ADD_HP: 5, ADD_MP: 6 } as const;
export type FightHurtType = ValueOf<typeof FightHurtType>;

/** What becomes of a captured general. */
export const SurrenderChoice = { RECRUIT: 1, RELEASE: 2, KILL: 3 } as const;
export type SurrenderChoice = ValueOf<typeof SurrenderChoice>;

/** The kinds of dungeon; there is no 16. */
export const DupConst = {
  TYPE_DAN: 1,
  TYPE_HUN_CAILIAO: 2,
  TYPE_DAN_CAILIAO: 3,
  TYPE_SHU_CAILIAO: 4,
  TYPE_BAO_CAILIAO: 5,
  TYPE_EXP: 6,
  TYPE_MONEY: 7,
  TYPE_EXPEDITION: 8,
  TYPE_GENERAL: 9,
  TYPE_HERO: 10,
  TYPE_ALL_STEP: 11,
  TYPE_TU: 12,
  TYPE_XIULIAN: 13,
  TYPE_STEP: 14,
  TYPE_CRUSADE: 15,
  TYPE_COMPETITION: 17,
  TYPE_ELITE: 18,
  TYPE_MILITARY: 19,
  TYPE_GOSSIP: 20,
  TYPE_CUTAREA: 21,
  TYPE_BAOJIA: 22,
  TYPE_TRIAL: 23,
} as const;

export const DnfTileType = {
  EMPTY: 0,
  BOX: 1,
  PROPS: 2,
  DOOR: 3,
  ARMY: 4,
  BOSS: 5,
  BUFF: 6,
  START: 7,
  SHOP: 8,
} as const;
export type DnfTileType = ValueOf<typeof DnfTileType>;

/** Covered, uncovered, reached, and emptied. */
export const DnfTileState = { LOCK: 0, GO_NO: 1, GO_HAS: 2, GO_GET: 3 } as const;
export type DnfTileState = ValueOf<typeof DnfTileState>;

/** What a building of the sand table is. */
export const SandBuildingType = {
  SILVER_MINE: 1,
  PASTURE: 2,
  STOREHOUSE: 3,
  GOLD_MINE: 4,
  BIG_CITY: 5,
  CITY: 6,
} as const;
export type SandBuildingType = ValueOf<typeof SandBuildingType>;
