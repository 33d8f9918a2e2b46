import type { FeatureContent } from '../types';

export const modes: Record<string, FeatureContent> = {
  // One line each.
};
