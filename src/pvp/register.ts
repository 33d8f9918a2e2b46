import { joinFeatures } from '#core/app/joinFeatures';

export const pvp = joinFeatures([
  // One line each.
]);
