import type { FeatureContent } from '../../types';
import { gossipPictures } from './gossipPictures';
import { sidePictures } from './pictures';
import { sideTables } from './stages';
import { sideTexts } from './texts';

/** The competition, the military dungeon with its shop, the gossip dungeon and the emergencies. */
export const sideDungeons: FeatureContent = {
  pictures: [...sidePictures, ...gossipPictures],
  tables: { language: sideTexts, ...sideTables },
};
