/*
 * Joins the pictures, map, texts and rows of the sand table into one feature. The map is passed as
 * a function, so its XML is put together only when that is called.
 */
import type { FeatureContent } from '../types';
import { sandTableMap } from './sandTableMap';
import { sandTablePictures } from './sandTablePictures';
import { banditRows, buildingRows } from './sandTableRows';
import { sitePictures } from './sandTableSites';
import { sandTableTexts } from './sandTableTexts';
import { tilePictures } from './sandTableTiles';

export const sandTable: FeatureContent = {
  pictures: [...sandTablePictures, ...sitePictures, ...tilePictures],
  files: { 'map/sandTable/map_1.xml': sandTableMap },
  tables: { language: sandTableTexts, sand_building: buildingRows, sand_bandit: banditRows },
};
