/*
 * Offers the elite dungeon's texts by key: word looks them up by number, ownWord serves two
 * headings whose wording stands here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  sweepHint: 100628,
  noFights: 100629,
  notOpen: 100630,
  cannotSweep: 100631,
  stageLocked: 100632,
  opensWith: [100633, 100634],
  win: 100635,
  nobodyFalls: 100636,
  winAlone: 100637,
  mostFallen: [100638, 101488],
});

export const { texts, word: ownWord } = ownTexts({ firstAward: [4001, '首通'], drops: [4002, '掉落'] });
