/*
 * Gives the cut-area's windows their texts by key instead of by number.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  chapter: [100594, 100596],
  fights: 100597,
  help: 1626,
  goalHeading: 100605,
  awardHeading: 100606,
  goal: 100607,
  cannotClaim: 101493,
  place: 100611,
});
