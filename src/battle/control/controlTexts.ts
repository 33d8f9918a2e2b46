/*
 * Maps short keys to numeric text ids, so that callers write word('ok') and not 103.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  ok: 103,
  cancel: 104,
  askNoMore: 105,
  reportUnanswered: 607,
  resultRefused: 661,
  noHaltInTutorial: 813,
  tapSkill: 916,
  allGoOpened: 917,
  soldiersGoOpened: 918,
  confirmRelease: 1417,
  recruitFailed: 1430,
});
