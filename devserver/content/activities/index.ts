import type { FeatureContent } from '../types';

export const activities: Record<string, FeatureContent> = {
  // One line each.
};
