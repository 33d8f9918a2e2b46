/*
 * Describes the city defense to the game as a Feature: controllers, table parsers, texts, screens
 * that can be opened by name and, through install(), the looks of its battles. The manager and the
 * bus are fetched by functions inside the callbacks, so loading this module creates neither.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { M_BATTLE_CALC, M_DEFENSE_END, PrepFightBattleConst } from '#protocol';
import { DefenseCityController } from './control/DefenseCityController';
import { DefenseController } from './control/DefenseController';
import { DefenseManager } from './DefenseManager';
import { texts } from './defenseWords';
import { texts as hudTexts } from './hud/hudTexts';
import { DefenseFightResultFailView } from './results/DefenseFightResultFailView';
import { DefenseFightResultView } from './results/DefenseFightResultView';

const manager = () => DefenseManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const cityType = PrepFightBattleConst.BATTLE_TYPE_DEFENSE;
/**
 * Sample rewards, with which the two result screens below open without an event or a battle having
 * ended.
 */
const awards = [
  { tid: 100002, count: 50_000 },
  { tid: 100003, count: 2000 },
];

/** The city defense: its map, and the battles for the cities on it. */
export const defense: Feature = {
  controllers: [DefenseController, DefenseCityController],
  tables: {
    defense_city: (table) => manager().parseCityConfig(table),
    defense_award: (table) => manager().parseCityAwards(table),
    defense_rank: (table) => manager().parseRankAwards(table),
  },
  texts: { ...texts, ...hudTexts },
  screens: {
    defense: mapScreen(() => bus().emit(EventName.ENTER_DEFENSE_SCENE)),
    defenseMiniMap: () => bus().emit(EventName.OPEN_DEFENSE_MINI_MAP),
    defenseEnd: () =>
      new DefenseFightResultView().show(
        M_DEFENSE_END.of({ country: 1, countryRank: 1, playerRank: 12, awardList: awards }),
      ),
    defenseDefeat: () => new DefenseFightResultFailView().show(M_BATTLE_CALC.of({ cityType, award: awards })),
  },
  install() {
    FightKindManager.getInstance().register(cityType, {
      defeatView: () => new DefenseFightResultFailView(),
      // A city that the manager does not know gives undefined here, as in enemyName().
      fieldPicture: (cityId) => manager().getCityVo(cityId)?.battle_scene,
      enemyName(cityId) {
        const city = manager().getCityVo(cityId);
        // Joins city and defender with a space. The check in front keeps an unknown city from
        // turning into the text "undefined undefined" or an error.
        return city && `${city.cityName} ${city.playerName}`;
      },
    });
  },
};
