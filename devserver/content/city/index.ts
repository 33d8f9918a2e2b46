/*
 * Joins the player's and the appearance pictures and tables into one feature, each table under the
 * key by which it is delivered.
 */
import type { FeatureContent } from '../types';
import { appearance, appearancePictures } from './appearance';
import { playerPictures } from './player/pictures';
import { palaceRows, playerParams } from './player/tables';
import { playerTexts } from './player/texts';

export const city: FeatureContent = {
  pictures: [...playerPictures, ...appearancePictures],
  tables: { appearance, palace: palaceRows, language: playerTexts, sys_param: playerParams },
};
