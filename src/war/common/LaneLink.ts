import type { EventName } from '#core/app/EventName';
import type { Emitter } from '#engine';
import type { CountryWarManager } from '../country/CountryWarManager';
import type { LaneGeneralStateVo } from './LaneGeneralStateVo';

/** The state that both wars keep of their lane battles. */
interface LaneState extends Emitter {
  readonly fightVo: { cityId: number } | undefined;
  readonly generalStateList: readonly LaneGeneralStateVo[];
}

/** By what the panels of the lane battles reach their war. */
export interface LaneLink {
  readonly war: LaneState;
  /** `war` raises it. */
  statesCame: typeof CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE;
  askStates: typeof EventName.COUNTRY_WAR_GENERAL_LIST;
  revive: typeof EventName.REQ_COUNTRY_WAR_RELIVE;
  askArmies: typeof EventName.REQ_COUNTRY_WAR_ARMY_INFO;
  closeAdvisers: typeof EventName.CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL;
  /** A general in no city may go anywhere. */
  isCitylessFree: boolean;
}
