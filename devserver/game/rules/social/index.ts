import type { Rules } from '../../feature';
import { chatRules } from './chat';
import { friendRules } from './friends';
import { guildRules } from './guild';
import { guildShopRules } from './guildShop';
import { guildTaskRules } from './guildTasks';
import { mailRules } from './mail';
import { noticeRules } from './notices';

/** In the order of their pushes. */
export const socialRules: readonly Rules[] = [
  // One line each.
  guildRules,
  guildTaskRules,
  guildShopRules,
  chatRules,
  friendRules,
  mailRules,
  noticeRules,
];
