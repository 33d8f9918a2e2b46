import { ownTexts } from '#ui/util/ownTexts';

/** The words of the tutorial's own views. */
export const { texts: tutorialTexts, word: tutorialWord } = ownTexts({
  level: [1100, '等級'],
});
