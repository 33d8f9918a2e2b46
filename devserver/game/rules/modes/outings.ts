/*
 * Joins journeys and retreat into one set of rules. Login tells the player how both stand, every
 * update ends the one whose time has run out, and the requests of both are handed on together.
 */
import type { Rules } from '../../feature';
import { finishJourney, finishJourneyIfDue, journeyRequests, pushJourney } from './outingsJourney';
import { finishRetreat, finishRetreatIfDue, pushRetreat, retreatRequests } from './outingsRetreat';
import { finishSweep } from './undergroundSweep';

/** Journeys and retreat. */
export const outingRules: Rules = {
  name: 'outings',
  login(player) {
    pushJourney(player);
    pushRetreat(player);
  },
  update(player) {
    finishJourneyIfDue(player);
    finishRetreatIfDue(player);
  },
  requests: [...journeyRequests, ...retreatRequests],
  gm: [
    {
      cmd: 'finish outing',
      desc: '立即完成遊歷、閉關和地宮掃蕩',
      example: [],
      run(player) {
        // A journey or retreat that is not running is left as it is.
        for (const finish of [finishJourney, finishRetreat, finishSweep]) finish(player);
      },
    },
  ],
};
