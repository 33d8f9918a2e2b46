import type { PlayerArmyVo } from '#war/country/CountryWarManager';
import type { CityVo } from '#war/country/cities/CityVo';
import type { CityHelperVo } from '#war/country/helpers/CityHelperVo';
import { defineEvents, payload } from './defineEvents';

/** An army for a city's lane battle; `side` is 1 to attack, 2 to defend. */
interface Deployment {
  cityId: number;
  list: number[];
  side: number;
}

/** Fallen generals to revive, by id. */
interface Revival {
  cityId: number;
  list: number[];
}

/** With `isAutoClose` an entry to the map that is shown leaves it instead. */
type Entry = { isAutoClose?: boolean } | undefined;

/** The country war, the royal battle and the royal palace. A bare number is a city's id. */
export const warEvents = defineEvents({
  OPEN_COUNTRY_WAR_AUTO_WAR: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_SCORE_RANK_PANEL: payload(),
  OPEN_COUNTRY_WAR_KILL_RANK_PANEL: payload(),
  /** Carries the tier of posts to show. */
  OPEN_COUNTRY_WAR_OFFICER: payload<number | undefined>(),
  OPEN_COUNTRY_WAR_SPECIALTY: payload(),
  OPEN_COUNTRY_WAR_REPORT_PANEL: payload(),
  OPNE_GUILD_DECLARE_PANEL: payload(),
  CLOSE_GUILD_DECLARE_PANEL: payload(),
  /** Asks for the guild's counts of cities and declarations. */
  REQ_GUILD_DECLARE_DATA: payload(),
  UPDATE_GUILD_DECLARE_DATA: payload(),
  OPEN_COUNTRY_WAR_WORLDMAP: payload(),
  OPEN_WAR_TIPS_PANEL: payload(),
  OPEN_ROYAL_PALACE_PANEL: payload(),

  // From the army selections. A `GENERAL_LIST` asks the server where the player's generals stand.
  COUNTRY_WAR_GENERAL_LIST: payload(),
  COUNTRY_WAR_DISPOSE: payload<Deployment>(),
  OPEN_COUNTRY_WAR_RELIVE_PANEL: payload(),
  OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL: payload<{ battleType: number }>(),
  CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL: payload(),
  ROYAL_BATTLE_GENERAL_LIST: payload(),
  ROYAL_BATTLE_DISPOSE: payload<Deployment>(),
  OPEN_ROYAL_BATTLE_RELIVE_PANEL: payload(),
  OPEN_ROYAL_BATTLE_ADVISER_SELECT_PANEL: payload<{ battleType: number }>(),
  /** The auto war's formations are to be sent as they stand in the selection. */
  COUNTRY_WAR_AUTO_WAR_SAVE: payload(),
  /** That selection has closed: the server's formations are to take the place of its edits. */
  COUNTRY_WAR_SERVER_FORMATION: payload(),

  // The country map.
  ENTER_COUNTRY_WAR_SCENE: payload<Entry>(),
  EXIT_COUNTRY_WAR_SCENE: payload(),
  COUNTRY_WAR_FOCUS_TO_CITY: payload<number>(),
  COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK: payload<number>(),
  COUNTRY_WAR_SIGN: payload<number>(),
  COUNTRY_WAR_UNSIGN: payload<number>(),
  OPEN_DECLARE_WAR_PANEL: payload<CityVo>(),
  COUNTRY_WAR_DECLARE: payload<number>(),
  /** Asks how many armies fight for a city, and how many guards it has. */
  REQ_COUNTRY_WAR_DETAIL: payload<number>(),
  REQ_COUNTRY_WAR_GUARDS: payload<number>(),
  GET_COUNTRY_WAR_CITY_BOX_AWARD: payload<number>(),
  GET_COUNTRY_WAR_ALL_CITY_BOX_AWARD: payload(),

  // A city's battle.
  ENTER_COUNTRY_WAR_CITY: payload<number>(),
  EXIT_COUNTRY_WAR_CITY: payload(),
  COUNTRY_WAR_RETREAT: payload<{ cityId: number }>(),
  REQ_COUNTRY_WAR_RELIVE: payload<Revival>(),
  OPEN_COUNTRY_WAR_FIGHT_INFO_PANEL: payload(),
  REQ_COUNTRY_WAR_ARMY_INFO: payload<number>(),

  // The windows of the country war.
  OPEN_COUNTRY_WAR_WORLDMAP_INFO: payload(),
  /** Asks what the guild's cities have yielded. */
  REQ_COUNTRY_WAR_PRODUCE: payload(),
  OPEN_COUNTRY_WAR_GIVE_UP_CITY_PANEL: payload(),
  COUNTRY_WAR_GIVE_UP_CITY: payload<number>(),
  OPEN_COUNTRY_WAR_KILL_AWARD_PANEL: payload(),
  REQ_DECLARE_FENCE_PANEL: payload(),
  UPDATE_DECLARE_FENCE_PANEL: payload(),
  OPEN_SCORE_AWARD_PANEL: payload(),
  UPDATE_SCORE_RANK_PANEL: payload(),
  GET_COUNTRY_WAR_REPORT_ALL_AWARD: payload(),
  OPEN_COUNTRY_WAR_HELPER_PANEL: payload(),
  CLOSE_COUNTRY_WAR_HELPER_PANEL: payload(),
  /** The cities that the game's own forces attack. */
  OPEN_COUNTRY_WAR_NPC_ATTACK_PANEL: payload(),
  CLOSE_COUNTRY_WAR_NPC_ATTACK_PANEL: payload(),
  /** The player's armies in a city of the helper list. */
  OPEN_COUNTRY_WAR_HELPER_ARMY_LIST_VIEW: payload<CityHelperVo>(),
  /** `btn` adds a button that leads to the army's city. */
  OPEN_COUNTRY_WAR_HELPER_ARMY_INFO_VIEW: payload<{ data: PlayerArmyVo; btn?: boolean }>(),
  GET_COUNTRY_WAR_ARMY_INFO_DATA: payload(),
  GET_COUNTRY_WAR_HELP_NPC_NUM: payload(),

  // From the tutorial of the country war, to the view that each of them names.
  /** Carries the city whose menu the player is to open. */
  SHOW_COUNTRY_WAR_TOUCH_CITY_GUIDE: payload<number>(),
  /** All buttons of a city's menu have come. */
  SHOW_COUNTRY_WAR_MENU_SHOW: payload(),
  /** Carries a `CityMenuBtnType`. */
  SHOW_COUNTRY_WAR_TOUCH_MENU_GUIDE: payload<number>(),
  SHOW_COUNTRY_WAR_MAP_MOVE_CENTER_GUIDE: payload(),
  SHOW_COUNTRY_WAR_MAP_MOVE_GUIDE: payload(),
  SHOW_COUNTRY_WAR_ATT_COUNT_GUIDE: payload(),
  SHOW_COUNTRY_WAR_NPC_COUNT_GUIDE: payload(),
  SHOW_COUNTRY_WAR_HELP_BTN_GUIDE: payload(),
  SHOW_COUNTRY_WAR_DISPOSE_GUIDE: payload(),
  SHOW_COUNTRY_WAR_DISPOSE_COMP_GUIDE: payload(),
  SHOW_AUTO_WAR_GUIDE: payload(),

  // The auto war.
  /** Asks for the state of the auto war. */
  COUNTRY_WAR_GUILD_INFO: payload(),
  COUNTRY_WAR_AUTO_FIGHT: payload(),
  COUNTRY_WAR_CANCLE_FIGHT: payload(),
  /** A guild was ticked or cleared. */
  COUNTRY_WAR_CHANGE_GUILD: payload(),
  COUNTRY_WAR_GUILD_SAVE: payload(),

  // The royal battle.
  /** Its icon was tapped: opens the map or, before it has begun, the notice. */
  OPEN_ROYAL_BATTLE: payload(),
  ENTER_ROYAL_BATTLE: payload<Entry>(),
  ENTER_ROYAL_BATTLE_FIGHT: payload<number>(),
  ROYAL_BATTLE_RETREAT: payload<{ cityId: number }>(),
  REQ_ROYAL_BATTLE_RELIVE: payload<Revival>(),
  OPEN_ROYAL_BATTLE_FIGHT_INFO_PANEL: payload(),
  REQ_ROYAL_BATTLE_ARMY_INFO: payload<number>(),
  CLOSE_ROYAL_BATTLE_ADVISER_SELECT_PANEL: payload(),
  /** Carries the seat. */
  REQ_ENTER_ROYAL_BATTLE_OB: payload<number>(),
  REQ_QUIT_ROYAL_BATTLE_OB: payload(),
  REQ_ROYAL_BATTLE_RANK: payload(),
  REQ_ROYAL_BATTLE_SCORE_RANK: payload(),
  OPEN_ROYAL_BATTLE_RANK_PANEL: payload(),
  OPEN_ROYAL_BATTLE_SCORE_RANK_PANEL: payload(),
  OPEN_ROYAL_BATTLE_READY_RANK_PANEL: payload(),

  // The royal palace.
  REQ_ROYAL_PALACE_DAILY_AWARD: payload(),
  REQ_ROYAL_PALACE_WORSHIP: payload(),
  OPEN_ROYAL_PALACE_SHOP: payload(),
  OPEN_ROYAL_PALACE_ENEMY: payload(),
  /** Carries the guild's id. */
  REQ_ROYAL_PALACE_ENEMY_GUILD: payload<string>(),
  REQ_ROYAL_PALACE_SACRIFICE: payload<number[]>(),
});
