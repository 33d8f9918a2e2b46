import { languageTexts } from '#ui/util/languageTexts';

/** The texts that the small map shares with its legend and its menu. */
export const word = languageTexts({
  heading: 690,
  foreign: 692,
  unowned: 693,
  own: 694,
  cities: 695,
  surroundings: 100397,
});
