/*
 * Maps keys to language ids, so that callers write `word('report')`.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  fight: 1064,
  alreadyPassed: 1065,
  timeLeft: 1066,
  report: 1067,
  earlierFirst: 101444,
});
