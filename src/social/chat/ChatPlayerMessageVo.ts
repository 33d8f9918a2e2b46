import { Emitter, eventType } from '#engine';
import type { M_CHAT } from '#protocol';
import { ChatConst } from './ChatConst';
import { ChatVo } from './ChatVo';

/** A private conversation. */
export class ChatPlayerMessageVo extends Emitter {
  /** A line was added. */
  static readonly CONTENT_UPDATE = eventType<ChatVo>('CONTENT_ADD');
  /** The data is the new count. */
  static readonly UNREAD_COUNT_CHANGE = eventType<number>('UNREAD_COUNT_CHANGE');

  /** The partner's. Written by a player: escape it before it enters markup. */
  playerName = '';
  /** When its newest line was sent, in server seconds. */
  newTime = 0;
  /** The newest lines, oldest first. */
  readonly chatList: ChatVo[] = [];
  private unread = 0;

  constructor(
    /** The partner. */
    readonly playerId: string,
  ) {
    super();
  }

  /** Whoever shows the conversation sets it to 0. */
  get unReadCount(): number {
    return this.unread;
  }

  set unReadCount(count: number) {
    if (count === this.unread) return;
    this.unread = count;
    this.emit(ChatPlayerMessageVo.UNREAD_COUNT_CHANGE, count);
  }

  get hasUnRead(): boolean {
    return this.unread > 0;
  }

  parseDataMsg(message: M_CHAT): void {
    this.newTime = message.time;
    if (message.senderId.toString() === this.playerId) {
      this.playerName = message.senderName;
      this.unReadCount++;
    }
    const line = ChatVo.fromMessage(message);
    this.chatList.push(line);
    if (this.chatList.length > ChatConst.CHAT_MAX) this.chatList.shift();
    this.emit(ChatPlayerMessageVo.CONTENT_UPDATE, line);
  }
}
