/*
 * Supplies the words of both outings: some by their number in the language texts, others written
 * out here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** What both outings say. */
export const word = languageTexts({
  campOfTheDay: 1144,
  finishesLeft: 1147,
  times: 1148,
  noFinishLeft: 1151,
  askFinish: 1152,
});

export const { texts: outingTexts, word: ownWord } = ownTexts({
  refused: [5800, '現在無法這樣做，請稍後再試'],
});
