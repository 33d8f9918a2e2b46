import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { FamousPubLogType } from '#protocol';
import { copyFeature } from '../copyFeature';
import { drawTexts } from './drawTexts';
import { FamousPubManager } from './FamousPubManager';
import { MASTER_ACTS } from './KaifuMasterActController';

const windows: Feature = {
  texts: drawTexts,
  screens: {
    famousPubBuy: () => FamousPubManager.getInstance().emit(FamousPubManager.OPEN_PROPS_BUY_PANEL),
    famousPubLog: () => FamousPubManager.getInstance().emit(FamousPubManager.OPEN_RECORD_PANEL, FamousPubLogType.All),
  },
};

/** The numbered draws for famous generals, and the windows of each draw. The first is a tab of the operation hub. */
export const famousDraws = joinFeatures([copyFeature(MASTER_ACTS), windows]);
