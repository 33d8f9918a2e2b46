import type { Rules } from '../../feature';
import { arenaRules } from './arena';
import { contestRules } from './contest';
import { leaderboardRules } from './leaderboards';
import { scoreShopRules } from './scoreShops';
import { worldBossRules } from './worldBoss';

/** In the order of their pushes. */
export const pvpRules: readonly Rules[] = [
  // One line each.
  arenaRules,
  contestRules,
  worldBossRules,
  scoreShopRules,
  leaderboardRules,
];
