import type { FeatureContent } from '../types';

/** The most challenges that a player of the arena can hold. */
export const ARENA_CHALLENGES = 5;
/** No contest score falls below it. */
export const CONTEST_SCORE_MIN = 1000;
const WORSHIP_PACKAGE = 23_101;
/** What one worship gives: silver. */
export const WORSHIP_AWARD = [{ tid: 100_002, num: 5000 }];

/** What the arena, the contest and the leaderboards are set up with. */
export const contests: FeatureContent = {
  tables: {
    sys_param: { 6301: { num: ARENA_CHALLENGES }, 6302: { num: WORSHIP_PACKAGE }, 6303: { num: CONTEST_SCORE_MIN } },
    award_package: { [WORSHIP_PACKAGE]: { awardList: WORSHIP_AWARD } },
  },
};
