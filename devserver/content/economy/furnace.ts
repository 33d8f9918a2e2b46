import type { FeatureContent } from '../types';
import { furnaceClips, furnaceEffects, furnacePictures } from './furnaceArt';
import { alchemyRows, pairRebirthRows, purpleRebirthRows } from './furnaceTables';
import { furnaceTexts } from './furnaceTexts';

/** Smelting, rebirth and alchemy. */
export const furnace: FeatureContent = {
  pictures: furnacePictures,
  clips: furnaceClips,
  tables: {
    language: furnaceTexts,
    effect: furnaceEffects,
    general_reborn: pairRebirthRows,
    purple_reborn: purpleRebirthRows,
    alchemy: alchemyRows,
  },
};
