import type { FeatureContent } from '../../types';
import { GENERAL_STAGES, generalRows, generalTaleRows } from './generals';
import { HERO_STAGES, heroChapterRows, heroRows, heroStarRows } from './heroes';
import { stagePictures } from './pictures';
import { packagesOf } from './stageRows';
import { eliteRows, STEP_STAGES, stepRankRows, stepStageRows } from './steps';
import { stageTexts } from './texts';

/** The general, hero, step and elite dungeons. */
export const dungeonStages: FeatureContent = {
  pictures: stagePictures,
  tables: {
    language: stageTexts,
    award_package: [GENERAL_STAGES, HERO_STAGES, STEP_STAGES].map(packagesOf),
    dup_general: generalRows,
    dup_general_des: generalTaleRows,
    dup_hero: heroRows,
    dup_hero_chapter: heroChapterRows,
    dup_hero_star: heroStarRows,
    dup_step: stepStageRows,
    dup_step_rank: stepRankRows,
    dup_elite: eliteRows,
  },
};
