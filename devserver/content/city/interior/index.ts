/*
 * Gathers the interior's pictures, effect clips and table rows into one FeatureContent object;
 * nothing is computed here, and the keys under `tables` are table names.
 */
import type { FeatureContent } from '../../types';
import { interiorClips, interiorEffects } from './effects';
import { interiorPictures } from './pictures';
import { interiorBuildings, interiorParams, interiorTiles, praetoriumLevels } from './tables';
import { interiorTexts } from './texts';

export const interior: FeatureContent = {
  pictures: interiorPictures,
  clips: interiorClips,
  tables: {
    interior_tile: interiorTiles,
    interior_build: interiorBuildings,
    interior_main: praetoriumLevels,
    language: interiorTexts,
    sys_param: interiorParams,
    effect: interiorEffects,
  },
};
