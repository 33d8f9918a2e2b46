import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CityType } from '#protocol';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarTerritoryController } from './CountryWarTerritoryController';
import { texts } from './declarationTexts';
import { GiveUpCityPanel } from './GiveUpCityPanel';

const bus = () => GameDispatcher.getInstance();

/** The guild's declarations of war, and the giving up of its cities. */
export const declarations: Feature = {
  controllers: [CountryWarTerritoryController],
  texts,
  screens: {
    warDeclarations: () => bus().emit(EventName.OPNE_GUILD_DECLARE_PANEL),
    declareWar() {
      const cities = [...CountryWarManager.getInstance().cityDic.values()];
      const capital = cities.find(({ cityType }) => cityType === CityType.CAPITAL);
      if (capital) bus().emit(EventName.OPEN_DECLARE_WAR_PANEL, capital);
    },
    // The controller would refuse before the map has told whose the cities are.
    giveUpCity: () => new GiveUpCityPanel().open(),
  },
};
