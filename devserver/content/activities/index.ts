/*
 * Gathers the content of the separate activities into one record, so that code using it needs a
 * single import.
 */
import type { FeatureContent } from '../types';
import { dayTargets } from './dayTargets';
import { dayTiers } from './dayTiers';
import { diceBoard } from './diceBoard';
import { draws } from './draws';
import { dungeonActivities } from './dungeonActivities';
import { eggs } from './eggs';
import { fund } from './fund';
import { gifts } from './gifts';
import { holidays } from './holidays';
import { hubs } from './hubs';
import { kaifu } from './kaifu';
import { payShops } from './payShops';
import { ranked } from './ranked';
import { sevenBosses } from './sevenBosses';
import { travelWheel } from './travelWheel';
import { warBonus } from './warBonus';

/**
 * A new activity needs an import above and an entry here. Some keys differ from the imported
 * names: `hubs` is found under `activityHubs`, `draws` under `famousDraws` and `gifts` under
 * `paidGifts`.
 */
export const activities: Record<string, FeatureContent> = {
  // One line each.
  activityHubs: hubs,
  famousDraws: draws,
  dayTiers,
  paidGifts: gifts,
  fund,
  holidays,
  kaifu,
  payShops,
  warBonus,
  eggs,
  sevenBosses,
  dayTargets,
  ranked,
  diceBoard,
  dungeonActivities,
  travelWheel,
};
