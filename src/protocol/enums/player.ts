import type { ValueOf } from './ValueOf';

export const AccountLoginResult = { ACCEPTED: 0, REFUSED: 3, RECONNECTED: 5 } as const;
export type AccountLoginResult = ValueOf<typeof AccountLoginResult>;

/** Attribute keys: a general's from 101, the player's from 300. */
export const UpdateAttrConst = {
  HP_MAX: 101,
  FORCE: 102,
  INTELLECT: 103,
  COMMANDER: 104,
  MP_MAX: 105,
  ARMY_MAX: 106,
  HP_NOW: 107,
  ARMY_NOW: 108,
  MP_NOW: 109,
  PLAYER_LEVEL: 300,
  PLAYER_NAME: 301,
  PLAYER_GOLD_COIN: 302,
  PLAYER_DAILY_PAY: 303,
  PLAYER_SILVER_COIN: 304,
  PLAYER_FOOD_GRASS: 305,
  PLAYER_VIP_LEVEL: 306,
  PLAYER_HONOR: 307,
  PLAYER_FEATS: 308,
  PLAYER_SOUL: 309,
  PLAYER_SPAR: 310,
  PLAYER_EXPEDITION: 311,
  PLAYER_HORSE_ESSENCE: 312,
  PLAYER_FIGHT: 313,
  PLAYER_GUILD_CONTRIBUTION: 314,
  PLAYER_TUPO: 315,
  PLAYER_DREAM: 316,
  PLAYER_ROYAL_MONEY: 317,
  PLAYER_WUDAO: 318,
  PLAYER_ASHRAM: 319,
  HEAD_FRAME: 320,
  TITLE: 321,
  CONVEYOR_STONE: 322,
  COUNTRY_CONTRIBUTION: 323,
} as const;

/** The currency of a price, as `payType` carries it; the last two are paid with items from the bag. */
export const MoneyType = {
  GOLD_COIN: 1,
  SILVER_COIN: 2,
  FOOD_GRASS: 3,
  HONOR: 4,
  FEATS: 5,
  SOUL: 6,
  SPAR: 7,
  EXPEDITION: 8,
  HORSE_ESSENCE: 9,
  GUILD_CONTRIBUTION: 10,
  TUPO: 11,
  DREAM: 12,
  ROYAL_MONEY: 13,
  WUDAO: 14,
  ASHRAM: 15,
  CONVEYOR_STONE: 16,
  COUNTRY_CONTRIBUTION: 17,
  GOD_CLOTH: 98,
  GOD_EQUIP: 99,
} as const;
export type MoneyType = ValueOf<typeof MoneyType>;

/** The volumes are stored times 100. */
export const SettingType = { music_control: 1, sound_control: 2, fight_play_rate: 3 } as const;
export type SettingType = ValueOf<typeof SettingType>;

export const TotemState = { FirstTotemRecharge: 1, TotemRecharge: 2, FirstTotem: 3, Totem: 4 } as const;
export type TotemState = ValueOf<typeof TotemState>;

export const PubType = { Normal: 1, Top: 2, Super: 3 } as const;
export type PubType = ValueOf<typeof PubType>;
export const SubPubType = PubType;
export type SubPubType = PubType;

/** The kinds of generals and sub-generals. */
export const MasterType = { FORCE: 1, INTELLECT: 2, COMMANDER: 3, LORD: 4 } as const;
export type MasterType = ValueOf<typeof MasterType>;

/** Why a general may not be consumed. */
export const MasterUseCode = {
  OKAY: 0,
  AUTO_COUNTRY_FIGHT: 1,
  COUNTRY_FIGHT: 2,
  OUTING: 3,
  THREE_COUNTRY: 4,
  XIULIAN: 5,
  DNF_FIGHT: 6,
  DEFENSE: 7,
} as const;
export type MasterUseCode = ValueOf<typeof MasterUseCode>;

/** A journey, a retreat training or an underground sweep. */
export const OutingState = { NONE: 0, RUNNING: 1, FINISHED: 2 } as const;
export type OutingState = ValueOf<typeof OutingState>;
