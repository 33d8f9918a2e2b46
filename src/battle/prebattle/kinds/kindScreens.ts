/*
 * Builds a table of named screens, one for each listed battle kind, that open the army selection.
 * Building it emits nothing; the event goes out when a screen function is called. The two lists
 * differ only in the cityId that they send, 1 or 0.
 */
import { EventName } from '#core/app/EventName';
import type { Screen } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst } from '../PrepFightBattleConst';

const Kind = PrepFightBattleConst;

/** These open on a stage, a rank, a building or a city. */
const WITH_TARGET = [
  Kind.BATTLE_TYPE_DUP,
  Kind.BATTLE_TYPE_SAND,
  Kind.BATTLE_TYPE_ARENA,
  Kind.BATTLE_TYPE_GENERAL,
  Kind.BATTLE_TYPE_HERO,
  Kind.BATTLE_TYPE_DUP_STEP,
  Kind.BATTLE_TYPE_DUP_CRUSADE,
  Kind.BATTLE_TYPE_SUDDEN,
  Kind.BATTLE_TYPE_DUP_ELITE,
  Kind.BATTLE_TYPE_DUP_MILITARY,
  Kind.BATTLE_TYPE_SEVEN_BOSS,
  Kind.BATTLE_TYPE_DUP_GOSSIP,
  Kind.BATTLE_TYPE_DUP_CUTAREA,
  Kind.BATTLE_TYPE_DUP_TRIAL,
  Kind.BATTLE_TYPE_SAND_GUARD,
  Kind.BATTLE_TYPE_COUNTRY_WAR_ATTR,
  Kind.BATTLE_TYPE_COUNTRY_WAR_DEFEN,
  Kind.BATTLE_TYPE_ROYAL_BATTLE_ATTR,
  Kind.BATTLE_TYPE_ROYAL_BATTLE_DEFEN,
];
/**
 * These are sent cityId 0. For the city defense and the auto war the city serves as a tab index,
 * so 0 opens the first formation.
 */
const WITHOUT_TARGET = [
  Kind.BATTLE_TYPE_WORLD_BOSS,
  Kind.BATTLE_TYPE_BI_WU,
  Kind.BATTLE_TYPE_DEFENSE,
  Kind.BATTLE_TYPE_COUNTRY_WAR_AUTO,
  Kind.BATTLE_TYPE_TRAVEL,
  Kind.BATTLE_TYPE_ASHRAM,
  Kind.BATTLE_TYPE_MELEE_DISPOSE,
  Kind.BATTLE_TYPE_CLIENT_DNF,
];

/**
 * The kind forms the key, so it belongs in one list only: for a kind in both, Object.fromEntries
 * would keep the later entry, with cityId 0.
 */
const screenOf = (battleType: number, cityId: number): [string, Screen] => [
  `prep${battleType}`,
  () => GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType, cityId }),
];

/** `?open=prep1002` opens the selection of kind 1002. */
export const kindScreens = Object.fromEntries([
  ...WITH_TARGET.map((kind) => screenOf(kind, 1)),
  ...WITHOUT_TARGET.map((kind) => screenOf(kind, 0)),
]);
