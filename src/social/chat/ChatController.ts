/*
 * Turns chat events from the bus into messages for the server, and hands what the server sends to
 * `ChatManager`, which keeps the state and tells the views through events of its own. The chat
 * view comes into being with `FUNCTION_OPEN_INIT_COMPLETE`; from then on it is put on or taken off
 * the main layer as the main screen shows or hides.
 */
import { MainUIManager } from '#city/MainUIManager';
import { HudFade } from '#city/shared/HudFade';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { C_CHAT, C_CHAT_CLOSE, C_CHAT_PLAYER, M_CHAT, M_CHAT_PLAYER, M_CHAT_PLAYER_ONLINE, NOBODY } from '#protocol';
import { ChatConst } from './ChatConst';
import { ChatManager } from './ChatManager';
import { ChatView } from './panel/ChatView';

/** Carries the chat between the views and the server, and keeps its corner on the main screen. */
export class ChatController extends Controller {
  private readonly manager = ChatManager.getInstance();
  private view: ChatView | undefined;

  static getInstance(): ChatController {
    return singleton(ChatController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    // `recvId` stands after the spread, so a channel line has no recipient, whatever the event
    // carries.
    this.on(EventName.CHAT_SEND, ({ data }) => socket.send(C_CHAT.of({ ...data, recvId: NOBODY })));
    this.on(EventName.CHAT_PRIVATE_SEND, ({ data }) => socket.send(C_CHAT.of({ channel: ChatConst.PRIVATE, ...data })));
    this.on(EventName.CHAT_OTHER_PLAYER_INFO_SEND, ({ data }) => {
      socket.send(C_CHAT_PLAYER.of({ playerId: data.roleID }));
    });
    this.on(EventName.SEND_PRIVATE_CHAT_CLOSE, ({ data: { id } }) => {
      socket.send(C_CHAT_CLOSE.of({ playerId: id }));
      // The conversation goes at once, without waiting for an answer from the server.
      manager.removePrivateChat(id);
    });
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.createView);
    MainUIManager.getInstance().addEventListener(MainUIManager.UI_SHOW_CHANGE, this.showView, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_CHAT, (message) => this.manager.parseChatMsg(message));
    // The manager also emits `OPEN_CHAT_PRIVATE_PANEL` on this message.
    this.onMsg(M_CHAT_PLAYER, (message) => this.manager.parseChatPlayerMsg(message));
    this.onMsg(M_CHAT_PLAYER_ONLINE, (message) => this.manager.parseChatPlayerOnlineMsg(message));
  }

  private createView(): void {
    // If the event comes again, the view that exists is kept.
    this.view ??= HudFade.getInstance().add(new ChatView());
    this.showView();
  }

  private showView(): void {
    const { view } = this;
    // The main screen can change before the view is made; `createView` calls this again once it
    // is.
    if (!view) return;
    if (!MainUIManager.getInstance().hasMainUIShow) view.removeFromParent();
    else if (!view.parent) LayerManager.mainUILayer.addChild(view);
  }
}
