import { languageTexts } from '#ui/util/languageTexts';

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
});
