/*
 * Describes the country war to the game as one `Feature`: its controllers, the parsers of its
 * tables, a link, its texts and three screens. The parsers fill the shared manager, which the
 * screens and controllers then read. The small functions fetch the manager and the dispatcher only
 * when they are called, not while the feature is being declared.
 */
import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { texts as laneTexts } from '../common/laneTexts';
import { CountryWarManager } from './CountryWarManager';
import { CountryWarAwardController } from './control/CountryWarAwardController';
import { CountryWarBattleController } from './control/CountryWarBattleController';
import { CountryWarController } from './control/CountryWarController';
import { CountryWarGuildController } from './control/CountryWarGuildController';
import { CountryWarInvitation } from './guide/CountryWarInvitation';
import { CityInfoTips } from './map/CityInfoTips';
import { texts } from './warTexts';

const war = () => CountryWarManager.getInstance();
const bus = () => GameDispatcher.getInstance();

const enter = () => bus().emit(EventName.ENTER_COUNTRY_WAR_SCENE);

/** A city of the sample content where a battle runs. */
const FIGHTING_CITY = 10;

/** Enters the map, and goes on from there. */
const onMap = (then: () => void) =>
  mapScreen(() => {
    // Listens before it enters, so the event cannot be missed however soon it comes. `once` drops
    // the listener after the first map, or each later change of map would run `then` again.
    bus().once(EventName.ENTER_NEW_MAP, then);
    enter();
  });

/** The country map and the battles for its cities. */
export const country: Feature = {
  controllers: [
    CountryWarController,
    CountryWarBattleController,
    CountryWarGuildController,
    CountryWarAwardController,
    CountryWarInvitation,
  ],
  tables: {
    country_war_city: (table) => war().parseCityConfig(table),
    guild_city_limit: (table) => war().parseCityLimits(table),
    war_kill_achieve: (table) => war().parseKillAchievements(table),
    war_kill_box: (table) => war().parseKillBoxes(table),
  },
  links: { [OpenLinkUtil.CODE_COUNTRY_WAR]: enter },
  texts: { ...laneTexts, ...texts },
  screens: {
    countryWar: mapScreen(enter),
    countryWarCity: onMap(() => {
      // If the manager does not know the city, the screen stays at the bare map.
      const city = war().getCityVo(FIGHTING_CITY);
      if (city) CityInfoTips.showTip(city, true);
    }),
    countryWarBattle: onMap(() => bus().emit(EventName.ENTER_COUNTRY_WAR_CITY, FIGHTING_CITY)),
  },
};
