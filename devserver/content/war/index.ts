/*
 * Gathers the content of the war features into one record. `countryWar` and `royalBattle` are put
 * together here from separate pictures, tables and texts, while the others come ready made from
 * their own modules.
 */
import { clipsOf, rowsOf } from '../battle/effects';
import type { FeatureContent } from '../types';
import { autoWarContent } from './autoWar';
import { warBoards } from './boards';
import { warCityRows } from './cityRows';
import { countryMapPictures } from './countryMap';
import { cityDefense } from './defense';
import { warEffects } from './effects';
import { warHelper } from './helper';
import { lanePictures } from './lanePictures';
import { mapPictures } from './mapPictures';
import { meleeMap } from './melee';
import { meleeFight } from './meleeFight';
import { meleePanels } from './meleePanels';
import { palace } from './palace';
import { warReports } from './reports';
import { royalPictures } from './royalPictures';
import { royalTexts } from './royalTexts';
import { royalTables, warTables } from './tables';
import { territory } from './territory';
import { warTexts } from './texts';
import { warTutorial } from './tutorial';
import { worldMapContent } from './worldMap';

/**
 * Clips and effect rows are both made from `warEffects` with the same 'war'; change the two
 * together, or the rows and the clips may no longer belong to each other.
 */
const countryWar: FeatureContent = {
  pictures: [...countryMapPictures, ...lanePictures, ...mapPictures],
  clips: clipsOf(warEffects, 'war'),
  tables: { ...warTables, country_war_city: warCityRows, effect: rowsOf(warEffects, 'war'), language: warTexts },
};

/**
 * Needs no clips, just pictures and tables.
 */
const royalBattle: FeatureContent = { pictures: royalPictures, tables: { ...royalTables, language: royalTexts } };

/**
 * The variable names serve as keys, so renaming an import renames its feature as well.
 */
export const war: Record<string, FeatureContent> = {
  // One line each.
  countryWar,
  warBoards,
  territory,
  worldMapContent,
  warHelper,
  warReports,
  autoWarContent,
  warTutorial,
  royalBattle,
  palace,
  meleeMap,
  meleeFight,
  meleePanels,
  cityDefense,
};
