import { joinFeatures } from '#core/app/joinFeatures';

export const modes = joinFeatures([
  // One line each.
]);
