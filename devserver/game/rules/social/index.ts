import type { Rules } from '../../feature';
import { chatRules } from './chat';
import { friendRules } from './friends';
import { guildRules } from './guild';
import { mailRules } from './mail';
import { noticeRules } from './notices';

/** In the order of their pushes. */
export const socialRules: readonly Rules[] = [
  // One line each.
  guildRules,
  chatRules,
  friendRules,
  mailRules,
  noticeRules,
];
