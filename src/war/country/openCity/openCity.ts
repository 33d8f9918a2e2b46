/*
 * Registers the controller and offers a screen that brings up the show without a conquest.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarOpenCityController } from './CountryWarOpenCityController';

/** The show of a newly opened city. */
export const openCity: Feature = {
  controllers: [CountryWarOpenCityController],
  screens: {
    warCityOpened() {
      const [showVo] = CountryWarManager.getInstance().cityDic.values();
      // Fills in what `queue` would store, without asking whether the city is open. The event then
      // makes the controller show it, unless the screen is held.
      Object.assign(CountryWarOpenCityController.getInstance(), { isShow: true, showVo });
      GameDispatcher.getInstance().emit(EventName.EXPE_OPEN_SHOW_OVER);
    },
  },
};
