/*
 * Wires the country war's reports into the app: their controller, the merged texts and two screens
 * that do no more than emit an event on the dispatcher.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { texts as outcomeTexts } from '../../common/panels/outcomeTexts';
import { CountryWarReportController } from './CountryWarReportController';
import { texts } from './reportTexts';

/**
 * Looked up at each call, so loading this module needs no dispatcher.
 */
const bus = () => GameDispatcher.getInstance();

/** The reports and the rules of the country war. */
export const reports: Feature = {
  controllers: [CountryWarReportController],
  texts: { ...texts, ...outcomeTexts },
  screens: {
    warReports: () => bus().emit(EventName.OPEN_COUNTRY_WAR_REPORT_PANEL),
    warRules: () => bus().emit(EventName.OPEN_WAR_TIPS_PANEL),
  },
};
