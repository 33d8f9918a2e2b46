/*
 * Tells the shared lane panels which manager and which events belong to the country war.
 */
import { EventName } from '#core/app/EventName';
import type { LaneLink } from '../../common/LaneLink';
import { CountryWarManager } from '../CountryWarManager';

/** For the panels of the lane battles. */
export const countryLink: LaneLink = {
  // Looked up at each read, so loading this module does not ask for the manager yet.
  get war() {
    return CountryWarManager.getInstance();
  },
  statesCame: CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE,
  askStates: EventName.COUNTRY_WAR_GENERAL_LIST,
  revive: EventName.REQ_COUNTRY_WAR_RELIVE,
  askArmies: EventName.REQ_COUNTRY_WAR_ARMY_INFO,
  closeAdvisers: EventName.CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL,
  isCitylessFree: false,
};
