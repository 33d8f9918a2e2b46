import type { FeatureContent } from '../types';

export const pvp: Record<string, FeatureContent> = {
  // One line each.
};
