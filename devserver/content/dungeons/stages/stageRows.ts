// What the stages of the general, hero, step and elite dungeons have in common.
import type { Amount } from '../../../game/inventory';
import { roster } from '../../generals/roster';

export const tidsOf = (award: readonly Amount[]) => award.map(({ tid }) => tid);

export const nameOf = (tid: number) => roster.find((general) => general.tid === tid)?.name ?? '';

export const experienceAt = (place: number) => ({ playerExp: 100 * place, generalExp: 200 * place });

/** The rows of `award_package` for the first wins. */
export const packagesOf = (stages: readonly { packageId: number; firstAward: Amount[] }[]) =>
  Object.fromEntries(stages.map(({ packageId, firstAward }) => [packageId, { awardList: firstAward }]));

/** The devserver takes one star for each fallen general. */
export const THREE_STARS = [{ key: 1 }, { key: 4, value: 1 }, { key: 2 }];
