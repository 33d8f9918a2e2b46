/*
 * Holds what sets the two golden egg activities apart: their messages, icon, hammers and wording.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EGG_COPIES } from '#protocol/activityCopies';
import type { EggsRow } from './GoldEggsRow';

export const EGGS: EggsRow = {
  ...EGG_COPIES[1],
  sortId: ActivityIconConst.SORT_ID_GOLD_EGGS,
  hammers: [133011, 133010, 133009],
  freeRefreshes: 'freeRefreshes',
  refreshRefused: 'refreshRefused',
  isVerbose: true,
};

/**
 * Leaves out isVerbose, so the manager of this copy does not log its messages.
 */
export const EGGS_2: EggsRow = {
  ...EGG_COPIES[2],
  sortId: ActivityIconConst.SORT_ID_GOLD_EGGS_2,
  hammers: [136024, 136023, 136022],
  freeRefreshes: 'freeRefreshes_2',
  refreshRefused: 'refreshRefused_2',
};
