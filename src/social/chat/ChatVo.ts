import { RoleManager } from '#core/role/RoleManager';
import { type M_CHAT, NOBODY } from '#protocol';
import type { NoticeParamVo } from '../notice/NoticeParamVo';
import { ChatUtil } from './ChatUtil';

/** One line of chat. */
export class ChatVo {
  channel = 0;
  sendId = NOBODY;
  /** Written by a player: escape it before it enters markup. */
  sendName = '';
  vipLevel = 0;
  avatar = 0;
  frame = 0;
  titleId = '0';
  /** Made from a notice of the server. */
  isSystem = false;
  /** What the links of a notice refer to. */
  params: readonly NoticeParamVo[] = [];
  /** In server seconds. */
  sendTime = 0;
  private text = '';
  private isFiltered = false;

  static fromMessage(message: M_CHAT): ChatVo {
    const line = new ChatVo();
    line.parseMsgData(message);
    line.sendTime = message.time;
    return line;
  }

  /** Marked-up text, without banned words: they are taken out when it is first read. */
  get content(): string {
    if (!this.isFiltered) {
      this.isFiltered = true;
      this.text = ChatUtil.parseContent(this, this.text);
    }
    return this.text;
  }

  set content(text: string) {
    this.text = text;
    this.isFiltered = false;
  }

  get isSelf(): boolean {
    return this.sendId === RoleManager.getInstance().roleInfo.playerID;
  }

  /** A copy without the time. */
  clone(): ChatVo {
    const { channel, content, sendId, sendName, vipLevel, avatar, frame, titleId, isSystem, params } = this;
    const shown = { channel, content, sendId, sendName, vipLevel, avatar, frame, titleId, isSystem, params };
    return Object.assign(new ChatVo(), shown);
  }

  parseMsgData(message: M_CHAT): void {
    this.channel = message.channel.value;
    this.content = message.content;
    this.sendId = message.senderId.toString();
    this.sendName = message.senderName;
    this.vipLevel = message.senderVipLv.value;
    this.avatar = message.senderAvatar;
    this.frame = message.senderFrame;
    this.titleId = message.senderTitleId.toString();
  }
}
