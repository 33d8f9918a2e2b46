/*
 * Bundles the controller and the texts of the melee's reports with two screens. Each screen merely
 * emits an event, and the controller answers it by opening the panel.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MeleeReportController } from './MeleeReportController';
import { texts } from './reportTexts';

const bus = () => GameDispatcher.getInstance();

/** The reports of the melee. */
export const meleeReports: Feature = {
  controllers: [MeleeReportController],
  texts,
  screens: {
    meleeReport: () => bus().emit(EventName.OPEN_MELEE_REPORT),
    meleePlot: () => bus().emit(EventName.OPEN_MELEE_PLOT),
  },
};
