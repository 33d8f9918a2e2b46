import type { FeatureContent } from '../types';

export const social: Record<string, FeatureContent> = {
  // One line each.
};
