/*
 * Gathers the interface's pictures, clips, texts, parameters and effect rows into one feature. The
 * `must` group is worked out from the same picture list, so the two stay in step.
 */
import { mustSheets } from '../core';
import type { FeatureContent } from '../types';
import { uiClips } from './clips';
import { uiEffects } from './effects';
import { uiPictures } from './pictures';
import { uiParams, uiTexts } from './texts';
import { amountTexts } from './texts/amounts';
import { controlTexts } from './texts/controls';
import { panelTexts } from './texts/panels';

export const ui: FeatureContent = {
  pictures: uiPictures,
  clips: uiClips,
  tables: { language: [...amountTexts, panelTexts, controlTexts, uiTexts], sys_param: [uiParams], effect: uiEffects },
  groups: { must: mustSheets(uiPictures) },
};
