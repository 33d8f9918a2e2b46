/*
 * Maps the step dungeon's text keys to language ids, some in pairs.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  notOpen: 100654,
  help: 659,
  currentStage: [100697, 100698],
  stage: [100595, 100698],
  topReached: 100875,
  allPassed: 1237,
  noSweeps: 100581,
  guideFight: 100699,
});
