/*
 * Gives the shop's texts names in place of numeric ids; `Word` follows whatever `word` accepts.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  bought: 321,
  buy: 330,
  note: 1154,
  timeLeft: 1155,
  hasEnded: 1156,
  score: 1157,
  price: 1158,
  buysLeft: 1159,
  generalDetails: 1381,
  tooLittleScore: 101077,
  tooFewPoints: 101153,
});

export type Word = Parameters<typeof word>[0];
