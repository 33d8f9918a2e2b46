/*
 * Names the texts with which entering the melee or marching in it is refused.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const controlWord = languageTexts({
  needsGuild: 101205,
  notRunning: 101208,
  duringDonation: 101209,
  notLinked: 101210,
  foreignCapital: 1482,
});

export const { texts, word: ownWord } = ownTexts({ nobodyFree: [7450, '沒有可以前往此城的空閒武將'] });
