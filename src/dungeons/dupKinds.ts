/*
 * Holds one table that tells, for each kind of dungeon, which function unlocks it, which battle
 * type it fights under, which event opens its screen and which jump code leads to it. dupKindOf
 * looks up a kind by a plain number. The table's type has a key for each value of DupConst, so a
 * new kind without a row here does not compile.
 */
import { EventName } from '#core/app/EventName';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { PrepFightBattleConst as Battle, DupConst as Kind } from '#protocol';
import { JumpCodes as Jump } from '#ui/util/JumpCodes';

/** How a kind of dungeon is reached, and its battles known. */
interface DupKind {
  /** The function that opens it. */
  gate: number;
  /**
   * The material kinds all share BATTLE_TYPE_DUP, so this number alone does not tell which of them
   * is being fought. Each other kind has a battle type of its own.
   */
  battleType: number;
  /** The event that opens its screen. The material kinds are pages of one. */
  opener: typeof EventName.OPEN_DUP_STEP_PANEL | undefined;
  /**
   * Undefined for a kind that no jump code leads to, as with the cut-area, so callers must allow
   * for it.
   */
  jumpCode: number | undefined;
  /** The kind from whose screen it is entered, if it has no card of its own on the challenge hub. */
  behind?: number;
}

/**
 * Builds the row of a material kind, which differs from the others only in its gate and jump code.
 * Several of them also share a gate: FUNOPEN_DUP_CAILIAO stands in six rows, so one function opens
 * all six. The opener stays undefined because no single kind owns the screen.
 */
const material = (gate: number, jumpCode: number): DupKind => ({
  gate,
  battleType: Battle.BATTLE_TYPE_DUP,
  opener: undefined,
  jumpCode,
});

/** Every kind of dungeon. Managers read this table, so it holds no class. */
export const DUP_KINDS: Readonly<Record<(typeof Kind)[keyof typeof Kind], DupKind>> = {
  [Kind.TYPE_DAN]: material(Fun.FUNOPEN_DUP_DAN, Jump.CODE_801),
  [Kind.TYPE_HUN_CAILIAO]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_802),
  [Kind.TYPE_DAN_CAILIAO]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_803),
  [Kind.TYPE_SHU_CAILIAO]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_804),
  [Kind.TYPE_BAO_CAILIAO]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_805),
  [Kind.TYPE_ALL_STEP]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_806),
  [Kind.TYPE_TU]: material(Fun.FUNOPEN_DUP_CAILIAO, Jump.CODE_807),
  [Kind.TYPE_EXP]: material(Fun.FUNOPEN_DUP_EXP, Jump.CODE_808),
  [Kind.TYPE_MONEY]: material(Fun.FUNOPEN_DUP_MONEY, Jump.CODE_809),
  [Kind.TYPE_XIULIAN]: material(Fun.FUNOPEN_DUP_CARD, Jump.CODE_810),
  [Kind.TYPE_BAOJIA]: material(Fun.FUNOPEN_DUP_BAOJIA, Jump.CODE_GOD_CLOTH),
  [Kind.TYPE_EXPEDITION]: {
    gate: Fun.FUNOPEN_DUP_EXPEDITION,
    battleType: Battle.BATTLE_TYPE_DUP_EXPEDITION,
    opener: EventName.OPEN_DUP_EXPEDITION_PANEL,
    jumpCode: Jump.CODE_DUP_EXPEDITION,
  },
  [Kind.TYPE_GENERAL]: {
    gate: Fun.FUNOPEN_DUP_GENERAL,
    battleType: Battle.BATTLE_TYPE_GENERAL,
    opener: EventName.OPEN_DUP_GENERAL_PANEL,
    jumpCode: Jump.CODE_DUP_GENERAL,
  },
  [Kind.TYPE_HERO]: {
    gate: Fun.FUNOPEN_DUP_HERO,
    battleType: Battle.BATTLE_TYPE_HERO,
    opener: EventName.OPEN_DUP_HERO_PANEL,
    jumpCode: Jump.CODE_DUP_HERO,
  },
  [Kind.TYPE_STEP]: {
    gate: Fun.FUNOPEN_DUP_STEP,
    battleType: Battle.BATTLE_TYPE_DUP_STEP,
    opener: EventName.OPEN_DUP_STEP_PANEL,
    jumpCode: Jump.CODE_DUP_STEP,
  },
  [Kind.TYPE_ELITE]: {
    gate: Fun.FUNOPEN_DUP_STEP,
    battleType: Battle.BATTLE_TYPE_DUP_ELITE,
    opener: EventName.OPEN_DUP_ELITE_PANEL,
    jumpCode: Jump.CODE_DUP_ELITE,
    behind: Kind.TYPE_STEP,
  },
  [Kind.TYPE_CRUSADE]: {
    gate: Fun.FUNOPEN_DUP_CRUSADE,
    battleType: Battle.BATTLE_TYPE_DUP_CRUSADE,
    opener: EventName.OPEN_DUP_CRUSADE_PANEL,
    jumpCode: Jump.CODE_DUP_CRUSADE,
  },
  [Kind.TYPE_COMPETITION]: {
    gate: Fun.FUNOPEN_DUP_COMPETITION,
    battleType: Battle.BATTLE_TYPE_DUP_COMPETITION,
    opener: EventName.OPEN_DUP_COMPETITION_PANEL,
    jumpCode: Jump.CODE_DUP_COMPETITION,
  },
  [Kind.TYPE_MILITARY]: {
    gate: Fun.FUNOPEN_DUP_MILITARY,
    battleType: Battle.BATTLE_TYPE_DUP_MILITARY,
    opener: EventName.OPEN_DUP_MILITARY_PANEL,
    jumpCode: Jump.CODE_DUP_MILITARY,
  },
  [Kind.TYPE_GOSSIP]: {
    gate: Fun.FUNOPEN_DUP_GOSSIP,
    battleType: Battle.BATTLE_TYPE_DUP_GOSSIP,
    opener: EventName.OPEN_DUP_GOSSIP_PANEL,
    jumpCode: Jump.CODE_DUP_GOSSIP,
  },
  [Kind.TYPE_CUTAREA]: {
    gate: Fun.FUNOPEN_DUP_CUTAREA,
    battleType: Battle.BATTLE_TYPE_DUP_CUTAREA,
    opener: EventName.OPEN_DUP_CUTAREA_PANEL,
    jumpCode: undefined,
  },
  [Kind.TYPE_TRIAL]: {
    gate: Fun.FUNOPEN_DUP_TRIAL,
    battleType: Battle.BATTLE_TYPE_DUP_TRIAL,
    opener: EventName.OPEN_DUP_TRIAL_PANEL,
    jumpCode: Jump.CODE_DUP_TRIAL,
  },
};

/**
 * The same table under a wider type. DUP_KINDS accepts only known kinds as keys, while numbers
 * from elsewhere may match none, and this type makes callers handle the undefined they then get.
 */
const BY_TYPE: Readonly<Record<number, DupKind | undefined>> = DUP_KINDS;

/** Nothing for a number that stands for no kind. */
export const dupKindOf = (type: number): DupKind | undefined => BY_TYPE[type];
