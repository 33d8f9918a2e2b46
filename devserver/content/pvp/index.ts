/*
 * Collects the features of this folder in one record, in which the name of each import serves as
 * its key.
 */
import type { FeatureContent } from '../types';
import { arena } from './arena';
import { contests } from './common';
import { contest } from './contest';
import { leaderboards } from './leaderboards';
import { scoreShops } from './scoreShops';
import { worldBoss } from './worldBoss';

export const pvp: Record<string, FeatureContent> = {
  // One line each.
  arena,
  contest,
  contests,
  leaderboards,
  scoreShops,
  worldBoss,
};
