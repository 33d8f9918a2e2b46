import type { FeatureContent } from '../../types';
import { forgeClips, forgeEffects, forgePictures } from './art';
import {
  forgeParams,
  stoneRows,
  strengthRows,
  subStrengthRows,
  subUpgradeRows,
  upgradeRows,
  washingRows,
} from './tables';
import { forgeTexts } from './texts';

/** The language ids with which the server refuses an advance by copies. */
export const COPY_REFUSAL = { topStep: 29, wrongCopies: 31 } as const;

/** And those of the forges' other work. */
export const FORGE_REFUSAL = {
  noGem: 41,
  topGem: 42,
  tooFewGems: 43,
  noFreeHole: 46,
  kindInlaid: 47,
  topLevel: 50,
  notWashable: 51,
  playerTooLow: 614,
  wrongLocks: 989,
} as const;

/** The forges of the generals' and the sub-generals' equipment. */
export const forge: FeatureContent = {
  pictures: forgePictures,
  clips: forgeClips,
  tables: {
    equip_strength: strengthRows,
    equip_upgrade: upgradeRows,
    equip_washing: washingRows,
    stone_compose: stoneRows,
    sub_equip_strength: subStrengthRows,
    sub_equip_upgrade: subUpgradeRows,
    sys_param: forgeParams,
    effect: forgeEffects,
    language: forgeTexts,
  },
};
