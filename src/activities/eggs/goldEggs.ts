import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { copyFeature } from '../copyFeature';
import { GOLD_EGGS } from './GoldEggsController';
import { GoldEggsManager } from './GoldEggsManager';

const preview: Feature = {
  screens: {
    goldEggsPreview: () => GoldEggsManager.getInstance().emit(GoldEggsManager.OPEN_GOLD_EGGS_AWARD_PANEL),
  },
};

/** The golden eggs, and the window that tells what they may hold. */
export const goldEggs = joinFeatures([copyFeature(GOLD_EGGS), preview]);
