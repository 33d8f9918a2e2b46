import type { FeatureContent } from '../types';
import { hubs } from './hubs';

export const activities: Record<string, FeatureContent> = {
  // One line each.
  activityHubs: hubs,
};
