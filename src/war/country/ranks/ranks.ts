/*
 * Registers the score and kill rankings with the game: their controllers, the tier table, their
 * words and the screens that can be opened by name. Most screens just emit the event that the
 * matching controller hears, so opening them runs the same path as a tap in the game.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarKillBoxTips } from './CountryWarKillBoxTips';
import { CountryWarKillController } from './CountryWarKillController';
import { texts } from './rankTexts';
import { ScoreRankController } from './ScoreRankController';
import { ScoreRankManager } from './ScoreRankManager';

/**
 * Taken off its object, so it is called without `OpenLinkUtil` as `this`.
 */
const { openByEvent } = OpenLinkUtil;

/** The rankings of the country war, and what they bring. */
export const ranks: Feature = {
  controllers: [ScoreRankController, CountryWarKillController],
  tables: { war_score_award: (table) => ScoreRankManager.getInstance().parseConfigData(table) },
  texts,
  screens: {
    warScoreRank: () => openByEvent(EventName.OPEN_SCORE_RANK_PANEL),
    warScoreAward: () => openByEvent(EventName.OPEN_SCORE_AWARD_PANEL),
    warKillRank: () => openByEvent(EventName.OPEN_COUNTRY_WAR_KILL_RANK_PANEL),
    warKillAward: () => openByEvent(EventName.OPEN_COUNTRY_WAR_KILL_AWARD_PANEL),
    // The box card has no opening event and needs items to show, so it takes those for first
    // place.
    warKillBox: () => CountryWarKillBoxTips.showTip(CountryWarManager.getInstance().getKillRankBoxPropVoByRank(1)),
  },
};
