/*
 * Joins the features of the activities into the single feature `activities`. Lists of copies pass
 * through `copyFeature` first, while the other entries are joined as they stand. The order of the
 * array matters at its head: a new activity goes anywhere behind the registry.
 */
import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { copyFeature } from './copyFeature';
import { diceBoard } from './dice/diceBoard';
import { famousDraws } from './draw/famousDraws';
import { goldEggs } from './eggs/goldEggs';
import { fund } from './fund/fund';
import { GIFTS_WITH_ICON } from './gifts/PaidGiftController';
import { hubs } from './hubs';
import { KAIFU_DAILY_PAYS } from './kaifu/KaifuDailyPayController';
import { kaifuActivities } from './kaifu/kaifuActivities';
import { OperationActivityBaseController } from './operation/OperationActivityBaseController';
import { PAY_SHOPS } from './payShop/PayShopController';
import { rankedActivities } from './ranked/rankedActivities';
import { sevenTargets } from './seven/sevenTargets';
import { WAR_BONUSES } from './warBonus/KaifuCountryWarController';

/**
 * The registry is a lone controller, so it is wrapped as a feature here to stand in the list like
 * the others.
 */
const registry: Feature = { controllers: [OperationActivityBaseController] };

export const activities = joinFeatures([
  // One line each. The registry comes first: the others ask it whether they run.
  registry,
  hubs,
  copyFeature(KAIFU_DAILY_PAYS),
  copyFeature(GIFTS_WITH_ICON),
  fund,
  famousDraws,
  kaifuActivities,
  copyFeature(PAY_SHOPS),
  copyFeature(WAR_BONUSES),
  goldEggs,
  sevenTargets,
  rankedActivities,
  diceBoard,
]);
