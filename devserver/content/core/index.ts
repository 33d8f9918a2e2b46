/*
 * Gathers the core pictures, sounds and table rows into one `FeatureContent` and sorts resource
 * keys into loading groups. `mustSheets` leaves out the sheets that the loader and login groups
 * already bring, so that `must` does not name them again.
 */
import { sheetKeys } from '../pipeline/catalog';
import type { FeatureContent, PictureRow } from '../types';
import { gmTexts } from './gmTexts';
import { hostTexts } from './hostTexts';
import { corePictures } from './pictures';
import { coreSounds } from './sounds';
import { startTexts } from './startTexts';
import { coreParams, coreTexts } from './texts';

const LOADER_SHEET = 'gameloader_json';
/**
 * These keys serve twice, as the `preload` group and as the exclusions of `mustSheets`; a sheet
 * added here therefore leaves `must`.
 */
const LOGIN_SHEETS = ['alertSkin_json', 'bgSkin_json', 'btnSkin_json', 'loginSkin_json'];

/** The sheets of these pictures that no earlier group brings. */
export const mustSheets = (pictures: readonly PictureRow[]) =>
  sheetKeys(pictures).filter((key) => key !== LOADER_SHEET && !LOGIN_SHEETS.includes(key));

export const core: FeatureContent = {
  pictures: corePictures,
  sounds: coreSounds,
  tables: {
    language: [coreTexts, hostTexts, gmTexts, startTexts],
    sys_param: [coreParams],
    award_package: {
      1: {
        awardList: [
          { tid: 100001, num: 100 },
          { tid: 100002, num: 20000 },
        ],
      },
    },
  },
  groups: {
    gameloader: [LOADER_SHEET, '1003_mp3'],
    preload: LOGIN_SHEETS,
    must: ['res_mpt', 'simple_data_filter_xmlbak', ...mustSheets(corePictures)],
    createRole: ['loginSkin_json'],
  },
};
