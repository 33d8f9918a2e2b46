import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { copyFeature } from './copyFeature';
import { hubs } from './hubs';
import { KAIFU_DAILY_PAYS } from './kaifu/KaifuDailyPayController';
import { OperationActivityBaseController } from './operation/OperationActivityBaseController';

const registry: Feature = { controllers: [OperationActivityBaseController] };

export const activities = joinFeatures([
  // One line each. The registry comes first: the others ask it whether they run.
  registry,
  hubs,
  copyFeature(KAIFU_DAILY_PAYS),
]);
