import { title } from '../art/painters';
import { namedSkills } from '../generals/activeSkills';
import type { FeatureContent, PictureRow } from '../types';
import { buffIcons, buffRows } from './buffs';
import { effectClips, effectRows } from './effects';
import { fieldPictures } from './fields';
import { figureClips, figureTables } from './figures';

/** The language ids with which the server refuses. */
export const BATTLE_HINTS = { noAdviser: 105951 };

const skillNames = namedSkills.map(
  ({ id, name }): PictureRow => [`image/fight/skillName/${id}.png`, 220, 60, title(name)],
);

/** What stands and happens on the battlefield: grounds, figures, buffs and effects. */
export const battlefield: FeatureContent = {
  pictures: [...fieldPictures, ...buffIcons, ...skillNames],
  clips: [...figureClips, ...effectClips],
  tables: {
    ...figureTables,
    buff: buffRows,
    effect: effectRows,
    language: { [BATTLE_HINTS.noAdviser]: '只有橙色品質以上、且非君主的武將才能擔任軍師' },
  },
};
