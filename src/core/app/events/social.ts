import type { MailType } from '#protocol';
import type { ChatPlayerInfoVo } from '#social/chat/ChatPlayerInfoVo';
import type { ChatPlayerMessageVo } from '#social/chat/ChatPlayerMessageVo';
import type { ChatVo } from '#social/chat/ChatVo';
import { defineEvents, payload } from './defineEvents';

/** Guild, friends, chat and mail. */
export const socialEvents = defineEvents({
  OPEN_FRIEND_PANEL: payload<{ index?: number } | undefined>(),
  OPEN_GUILD_PANEL: payload<{ page?: number } | undefined>(),
  /** Apply to the guild with this id; `type` is a `GuildApplication`. */
  REQ_JOIN_GUILD: payload<{ id: string; type: number }>(),
  OPNE_INVITE_PANEL: payload(),

  // Chat: what views ask for.
  /** A text that `ChatUtil.checkMessage` has passed. */
  CHAT_SEND: payload<{ channel: number; content: string }>(),
  CHAT_PRIVATE_SEND: payload<{ recvId: string; content: string }>(),
  /** Closes a private conversation for good. */
  SEND_PRIVATE_CHAT_CLOSE: payload<{ id: string }>(),
  /** Slides the chat panel in, on a channel of `ChatConst`. */
  OPEN_CHAT_COMMON_PANEL: payload<number | undefined>(),
  /** Slides it out again. */
  OPEN_CHAT_SIMPLE_PANEL: payload(),

  // Chat: what the store tells.
  /** A line was added to a channel. */
  CHAT_DATA_CHANGE: payload<ChatVo>(),
  /** A channel has new lines to read, or no longer. */
  CHAT_CHANNEL_NEW: payload(),
  /** A private conversation has begun. */
  CHAT_PRIVATE_ADD: payload<ChatPlayerMessageVo>(),
  /** The unread private lines, in all. */
  EVENT_PRIVATE_CHAT_UNREAD: payload<{ count: number }>(),
  PRIVATE_CHAT_CLOSE_ONCE: payload<{ playerId: string }>(),
  /** The server has told who the partner of a private chat is. */
  OPEN_CHAT_PRIVATE_PANEL: payload<{ playerInfo: ChatPlayerInfoVo }>(),
  /** The look of a player in `ChatManager.allRoleDic` has changed. */
  UPDATE_CHAT_SHOW_DATA: payload<{ id: string }>(),

  // Friends. Those that the player menus raise are in `ui.ts`.
  REQ_FRIEND_APPLY_LIST: payload(),
  /** `result` 1 accepts, 0 refuses. */
  REQ_FRIEND_APPLY_REPLY: payload<{ list: readonly { friendId: string; result: number }[] }>(),
  REQ_FRIEND_QUERY: payload<{ name: string }>(),
  REQ_FRIEND_RECOMMEND: payload(),
  REQ_FRIEND_RECOMMEND_REFRESH: payload(),
  REQ_BLACK_LIST: payload(),

  // Mail. The lists are those of the mails' ids.
  /** On the tab of that `MailType`, or else on the first that has something new. */
  OPEN_MAIl_INFO_PANEL: payload<MailType | undefined>(),
  REQ_MAIL_LIST: payload(),
  REQ_MAIL_DEL: payload<readonly number[]>(),
  REQ_MAIL_READ: payload<readonly number[]>(),
  /** Takes the attachments; the single id 0 stands for all mails. */
  REQ_MAIL_REC: payload<readonly number[]>(),
});
