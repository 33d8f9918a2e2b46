import type { FeatureContent } from '../types';
import { outingPictures } from './outingsPictures';
import { menuRows, RETREAT } from './outingsRows';
import { outingTexts } from './outingsTexts';

/** The menu at the city gate, journeys and retreat. */
export const outings: FeatureContent = {
  pictures: outingPictures,
  tables: { language: outingTexts, go_city: menuRows, retreat: { 1: RETREAT } },
};
