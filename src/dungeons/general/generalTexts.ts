/*
 * Gives the texts of the general dungeon by key, so that its screens need no text numbers; the
 * level note is written out here with a place for its number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  notOpen: 100692,
  hint: 100656,
  help: 724,
  generalLocked: 100657,
  nameSuffix: 100655,
  chapter: [100595, 100596],
  stage: [100595, 100698],
  stageLocked: 100601,
  levelTooLow: 100570,
  noFights: 100616,
  win: 100679,
  nobodyFalls: 100664,
  winAlone: 100665,
  mostFallen: [100666, 101488],
});

export const { texts, word: ownWord } = ownTexts({ needsLevel: [4000, '主公{0}級可挑戰'] });
