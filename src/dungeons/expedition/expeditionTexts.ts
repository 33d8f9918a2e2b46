/*
 * Ties the expedition's text keys to numbered texts. The entries of `ownTexts` also carry their
 * wording, in which `{0}` takes the resets left.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  challenge: 100613,
  help: 600,
  alreadyBeaten: 594,
  allBeaten: 100647,
  setOut: 100093,
  chooseArmy: 1544,
  tooLittleFood: 100582,
  guideFight: 100651,
  guideMount: 100652,
  cancel: 104,
});

export const { texts, word: ownWord } = ownTexts({
  reset: [4121, '重置'],
  askReset: [4122, '重置後將從第一關重新出征，今日還可重置{0}次，是否重置？'],
});
