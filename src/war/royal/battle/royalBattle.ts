/*
 * Describes the royal battle to the application: its controllers, the tables that its manager
 * parses, its texts, and the screens that can be opened by name. The screens build no views
 * themselves but emit events, as the buttons of the game do.
 */
import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoyalBattleManager } from '../RoyalBattleManager';
import { RoyalBattleController } from './control/RoyalBattleController';
import { RoyalBattleFightController } from './control/RoyalBattleFightController';
import { RoyalBattleRankController } from './control/RoyalBattleRankController';
import { texts } from './royalTexts';

/**
 * Functions, so that neither singleton is asked for while the module loads.
 */
const war = () => RoyalBattleManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const enter = () => bus().emit(EventName.ENTER_ROYAL_BATTLE);
/** In the sample content the rich player's guild holds it. */
const OWN_CITY = 2;

/** The royal battle: its map, the battles for its cities, and its rankings. */
export const royalBattle: Feature = {
  controllers: [RoyalBattleController, RoyalBattleFightController, RoyalBattleRankController],
  tables: {
    royal_city: (table) => war().parseCityConfig(table),
    royal_pre_award: (table) => war().parsePreAwards(table),
    royal_award: (table) => war().parseAwards(table),
  },
  texts,
  screens: {
    royalBattle: mapScreen(enter),
    royalBattleCity: mapScreen(() => {
      // Listens before entering, so that the announcement of the map cannot be missed. It listens
      // once only, or every later map would open the city too.
      bus().once(EventName.ENTER_NEW_MAP, () => bus().emit(EventName.ENTER_ROYAL_BATTLE_FIGHT, OWN_CITY));
      enter();
    }),
    royalReadyRank: () => bus().emit(EventName.OPEN_ROYAL_BATTLE_READY_RANK_PANEL),
    royalScoreRank: () => bus().emit(EventName.OPEN_ROYAL_BATTLE_SCORE_RANK_PANEL),
    royalRank: () => bus().emit(EventName.OPEN_ROYAL_BATTLE_RANK_PANEL),
  },
};
