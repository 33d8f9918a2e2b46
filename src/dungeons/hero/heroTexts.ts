/*
 * Supplies the hero dungeon's wording through two lookups, one by numeric text codes and one with
 * its text written here. A key with a pair of codes, such as `needsLevel`, is called with a value.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  easy: 100667,
  hard: 100668,
  needsLevel: [100672, 100673],
  opensAtLevel: 101188,
  notOpen: 100604,
  easyTwinFirst: 100674,
  cost: 660,
  cannotPay: 107,
  noFights: 100616,
  tooFewStars: 100675,
  win: 100635,
  fewerFallen: 100680,
  onlySex: 100681,
  mostGenerals: 100682,
  male: 601,
  female: 602,
});

export const { texts, word: ownWord } = ownTexts({
  help: [
    4003,
    '每關最多可得兩星，兩星通關後可以掃蕩。<br>通過簡單難度的關卡後，才能挑戰同一關的困難難度。<br>累積星數可領取獎勵。',
  ],
});
