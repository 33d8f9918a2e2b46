import type { ValueOf } from './ValueOf';

export const CityType = { GATE: 1, COUNTY_EAT: 2, CAPITAL: 3 } as const;
export type CityType = ValueOf<typeof CityType>;

/** A city of the country war. */
export const CityState = { SAFE: 0, FIGHTING: 1, NPC_FIGHT: 2, PROTECT: 3, NPC_READY: 4, READY_TO_FIGHT: 5 } as const;
export type CityState = ValueOf<typeof CityState>;

/** A general who is committed to a city of the country war or the royal battle. */
export const WarGeneralState = { WITHOUT_ARMY: 0, IN_ARMY: 1, DEAD: 2 } as const;
export type WarGeneralState = ValueOf<typeof WarGeneralState>;

/** Why a city stands in the helper list. */
export const CityHelperTipsType = { SIGN: 0, FIGHT: 1, DECLARE: 2, NPC_FIGHT: 3 } as const;
export type CityHelperTipsType = ValueOf<typeof CityHelperTipsType>;

export const WarUpdateType = { ScoreRank: 1, SkillRank: 2 } as const;
export type WarUpdateType = ValueOf<typeof WarUpdateType>;

/** Before the rounds, and while they are fought; any other state is none. */
export const RoyalBattleState = { READY: 0, GATHERING: 1, ROUNDS: 2 } as const;
export type RoyalBattleState = ValueOf<typeof RoyalBattleState>;

/** `PRE` is next in line, `WAIT` further back. */
export const MeleeGeneralState = { FIGHT: 1, PRE: 2, WAIT: 3, SOLO: 4, HEAL: 5, MOVE: 6, IDLE: 7 } as const;
export type MeleeGeneralState = ValueOf<typeof MeleeGeneralState>;

export const MeleeCityType = { GATE: 1, COUNTY: 2, CAPITAL: 3 } as const;
export type MeleeCityType = ValueOf<typeof MeleeCityType>;

/** A city of the melee or the city defense. */
export const MeleeCityState = { CALM: 0, FIGHT: 1 } as const;
export type MeleeCityState = ValueOf<typeof MeleeCityState>;

export const MELEE_ACT_ID = { strike: 1, centre: 2, donate: 3 } as const;
export type MELEE_ACT_ID = ValueOf<typeof MELEE_ACT_ID>;

export const DefenseStateType = { UnOpen: 0, Ready: 1, Start: 2 } as const;
export type DefenseStateType = ValueOf<typeof DefenseStateType>;

/** A ranking of the city defense. */
export const DefenseRankType = { Country: 1, Personal: 2 } as const;
export type DefenseRankType = ValueOf<typeof DefenseRankType>;
