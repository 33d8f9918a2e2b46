import { mustSheets } from '../core';
import type { FeatureContent } from '../types';
import { uiClips } from './clips';
import { uiEffects } from './effects';
import { uiPictures } from './pictures';
import { uiParams, uiTexts } from './texts';

export const ui: FeatureContent = {
  pictures: uiPictures,
  clips: uiClips,
  tables: { language: [uiTexts], sys_param: [uiParams], effect: uiEffects },
  groups: { must: mustSheets(uiPictures) },
};
