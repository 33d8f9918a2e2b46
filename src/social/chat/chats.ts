/*
 * Registers the chat's controller, its screen and the handler for links in rich text, with opening
 * and leaving left to events that ChatView answers.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RichLabel } from '#ui/widgets/RichLabel';
import { HrefUtil } from '../shared/HrefUtil';
import { ChatController } from './ChatController';

/** The channels' chat, and the texts and links that notices share with it. */
export const chats: Feature = {
  controllers: [ChatController],
  screens: {
    chat: {
      // Undefined data names no channel, so the panel falls back to the page of all.
      open: () => GameDispatcher.getInstance().emit(EventName.OPEN_CHAT_COMMON_PANEL, undefined),
      leave: () => GameDispatcher.getInstance().emit(EventName.OPEN_CHAT_SIMPLE_PANEL),
    },
  },
  install() {
    RichLabel.linkHandler = HrefUtil.parseTxt;
  },
};
