import type { FeatureContent } from '../types';
import { defensePictures, guessPictures } from './defensePictures';
import { defenseAwardRows, defenseCityRows, defenseRankRows } from './defenseTables';
import { defenseTexts, guessTexts } from './defenseTexts';
import { guessAwardRows, guessRows } from './guessTables';

/** The city defense and its guessing game. */
export const cityDefense: FeatureContent = {
  pictures: [...defensePictures, ...guessPictures],
  tables: {
    defense_city: defenseCityRows,
    defense_award: defenseAwardRows,
    defense_rank: defenseRankRows,
    guess: guessRows,
    guess_award: guessAwardRows,
    language: [defenseTexts, guessTexts],
  },
};
