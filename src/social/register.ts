/*
 * Joins guild, notices, chats, friends and mail into one feature, so a new social feature needs
 * its line here.
 */
import { joinFeatures } from '#core/app/joinFeatures';
import { chats } from './chat/chats';
import { friends } from './friends/friends';
import { guildFeature } from './guild/guild';
import { mail } from './mail/mail';
import { notices } from './notice/notices';

export const social = joinFeatures([
  // One line each.
  guildFeature,
  notices,
  chats,
  friends,
  mail,
]);
