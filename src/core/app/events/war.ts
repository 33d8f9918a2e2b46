import { defineEvents, payload } from './defineEvents';

/** An army for a city's lane battle; `side` is 1 to attack, 2 to defend. */
interface Deployment {
  cityId: number;
  list: number[];
  side: number;
}

/** The country war, the royal battle and the royal palace. */
export const warEvents = defineEvents({
  OPEN_COUNTRY_WAR_AUTO_WAR: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_SCORE_RANK_PANEL: payload(),
  OPEN_COUNTRY_WAR_KILL_RANK_PANEL: payload(),
  OPEN_COUNTRY_WAR_OFFICER: payload(),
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
});
