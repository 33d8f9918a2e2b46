import { Emitter, eventType } from '#engine';
import type { M_CHAT, M_CHAT_PLAYER } from '#protocol';

/** The partner of a private conversation. */
export class ChatPlayerInfoVo extends Emitter {
  static readonly ONLINE_STATE_CHAGNE = eventType('EVENT_ONLINE_STATE_CHAGNE');

  /** Written by a player: escape it before it enters markup. */
  name = '';
  avatar = 0;
  vipLv = 0;
  onLine = false;

  constructor(readonly playerId: string) {
    super();
  }

  parsePlayerInfoMsg(message: M_CHAT_PLAYER): void {
    this.name = message.name;
    this.avatar = message.avatar;
    this.vipLv = message.vipLv.value;
    this.onLine = message.onLine.value === 1;
  }

  /** A line of either side shows that he is online; only his own tell who he is. */
  parseChatPrivateMsg(message: M_CHAT): void {
    this.onLine = true;
    if (message.senderId.toString() !== this.playerId) return;
    this.name = message.senderName;
    this.avatar = message.senderAvatar;
    this.vipLv = message.senderVipLv.value;
  }

  updateOnlineState(isOnline: boolean): void {
    this.onLine = isOnline;
    this.emit(ChatPlayerInfoVo.ONLINE_STATE_CHAGNE);
  }
}
