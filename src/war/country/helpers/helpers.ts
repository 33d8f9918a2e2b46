/*
 * Bundles the helper of the country war into one Feature: its controller, its texts and a set of
 * screens that can be opened by name. Each screen only emits an event on the game's dispatcher;
 * the army screen brings a sample army along, and the list of a city's armies needs a city that
 * the manager already knows.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { CountryWarArmySocketVo } from '#protocol';
import type { PlayerArmyVo } from '../CountryWarManager';
import { CountryWarHelperController } from './CountryWarHelperController';
import { CountryWarHelperManager } from './CountryWarHelperManager';
import { texts } from './helperTexts';

const bus = () => GameDispatcher.getInstance();

/** An army of the player's first generals. */
function sampleArmy(): PlayerArmyVo {
  // Of at most six generals the first becomes the adviser and the rest fill the army. With no
  // generals at all the adviser is undefined and the list is empty.
  const [adviser, ...generals] = MasterManager.getInstance().getMasterList().slice(0, 6);
  const generalList = generals.map(({ tid }) => tid);
  const army = CountryWarArmySocketVo.of({ generalList, counsellor: adviser?.id, armyPower: 123_456, armyCell: 1 });
  // Assigned onto the message itself, so the result is still that message, now with the city that
  // PlayerArmyVo needs.
  return Object.assign(army, { cityId: 5 });
}

/** The helper of the country war. */
export const helpers: Feature = {
  controllers: [CountryWarHelperController],
  texts,
  screens: {
    warHelper: () => bus().emit(EventName.OPEN_COUNTRY_WAR_HELPER_PANEL),
    warStrikes: () => bus().emit(EventName.OPEN_COUNTRY_WAR_NPC_ATTACK_PANEL),
    warArmy: () => bus().emit(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_INFO_VIEW, { data: sampleArmy(), btn: true }),
    warCityArmies() {
      // The lowest city id comes first. Before a list has arrived there is none, and nothing
      // opens.
      const [city] = CountryWarHelperManager.getInstance().getData();
      if (city) bus().emit(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_LIST_VIEW, city);
    },
  },
};
