import { joinFeatures } from '#core/app/joinFeatures';
import { notices } from './notice/notices';

export const social = joinFeatures([
  // One line each.
  notices,
]);
