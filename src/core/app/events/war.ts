import { defineEvents, payload } from './defineEvents';

/** The country war, the royal battle and the royal palace. */
export const warEvents = defineEvents({
  OPEN_COUNTRY_WAR_AUTO_WAR: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_SCORE_RANK_PANEL: payload(),
  OPEN_COUNTRY_WAR_KILL_RANK_PANEL: payload(),
  OPEN_COUNTRY_WAR_OFFICER: payload(),
  OPEN_COUNTRY_WAR_SPECIALTY: payload(),
  OPEN_COUNTRY_WAR_REPORT_PANEL: payload(),
  OPNE_GUILD_DECLARE_PANEL: payload(),
  OPEN_WAR_TIPS_PANEL: payload(),
  OPEN_ROYAL_PALACE_PANEL: payload(),
});
