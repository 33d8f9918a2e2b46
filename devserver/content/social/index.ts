/*
 * Gathers the four social features into one record, keyed by their own names.
 */
import type { FeatureContent } from '../types';
import { chat } from './chat';
import { friends } from './friends';
import { guild } from './guild';
import { mail } from './mail';

export const social: Record<string, FeatureContent> = {
  // One line each.
  chat,
  friends,
  guild,
  mail,
};
