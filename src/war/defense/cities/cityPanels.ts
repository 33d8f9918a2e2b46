/*
 * Bundles the controller, the texts and four named screens of the city panels into one feature.
 * Three screens only emit an open event, while defenseCity first puts a made-up city into
 * DefenseManager, since its panel draws nothing without one.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { M_INQUIRE_DEFENSE_CITY_INFO } from '#protocol';
import { DefenseCityInfoVo } from '../DefenseCityInfoVo';
import { DefenseManager } from '../DefenseManager';
import { texts } from './cityTexts';
import { DefensePanelController } from './DefensePanelController';

const bus = () => GameDispatcher.getInstance();
/**
 * Five generals, as many as the city panel has cells for.
 */
const generalList = [1005, 1017, 1002, 1003, 1006].map((tid) => ({ tid, level: 40 }));

/** The panels around the cities of the defense. */
export const cityPanels: Feature = {
  controllers: [DefensePanelController],
  texts,
  screens: {
    defenseCity() {
      const holder = { playerId: '7', playerName: '臥龍崗主', gameId: 1, fightSuccTimes: 6, flag: 1 };
      // The city has been held for 7200 seconds, which is two hours.
      const occupyTime = GameManager.getInstance().clientTime - 7200;
      const garrison = { counsellorData: { tid: 1001, level: 40 }, generalList, attrVal: 150, occupyTime };
      const message = M_INQUIRE_DEFENSE_CITY_INFO.of({ cityId: 2, country: 1, ...holder, ...garrison });
      // Comes before the event, because the panel draws from this value as it opens.
      DefenseManager.getInstance().showCityInfoVo = new DefenseCityInfoVo(message);
      bus().emit(EventName.OPEN_DEFENSE_CITY_INFO_PANEL);
    },
    defenseCenter: () => bus().emit(EventName.OPEN_DEFENSE_CENTER_PANEL),
    defenseCities: () => bus().emit(EventName.OPEN_DEFENSE_CITY_SELECT_PANEL),
    defenseAwards: () => bus().emit(EventName.OPEN_DEFENSE_CITY_AWARD_PANEL),
  },
};
