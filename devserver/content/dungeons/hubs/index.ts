/*
 * Joins the pictures, texts, parameters, material stages and cards of the dungeon hubs into one
 * `FeatureContent`.
 */
import type { FeatureContent } from '../../types';
import { cardRows } from './cards';
import { dungeonParams } from './limits';
import { materialRows } from './materials';
import { hubPictures } from './pictures';
import { hubTexts } from './texts';

export const dungeonHubs: FeatureContent = {
  pictures: hubPictures,
  tables: { language: hubTexts, sys_param: dungeonParams, dup_material: materialRows, dup_challenge: cardRows },
};
