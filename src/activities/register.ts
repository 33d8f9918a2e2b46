import type { Feature } from '#core/app/Feature';
import { joinFeatures } from '#core/app/joinFeatures';
import { OperationActivityBaseController } from './operation/OperationActivityBaseController';

const registry: Feature = { controllers: [OperationActivityBaseController] };

export const activities = joinFeatures([
  // One line each. The registry comes first: the others ask it whether they run.
  registry,
]);
