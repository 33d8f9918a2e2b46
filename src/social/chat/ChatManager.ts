import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import type { M_CHAT, M_CHAT_PLAYER, M_CHAT_PLAYER_ONLINE } from '#protocol';
import type { NoticeParamVo } from '../notice/NoticeParamVo';
import { ChatConst } from './ChatConst';
import { ChatPlayerInfoVo } from './ChatPlayerInfoVo';
import { ChatPlayerMessageVo } from './ChatPlayerMessageVo';
import { ChatShowVo } from './ChatShowVo';
import { ChatVo } from './ChatVo';

const HISTORY_MAX = 20;

/** All that was said since the start, on the channels and in private, and the players met. It says so on the bus. */
export class ChatManager {
  /** The private conversations; a new one comes first. */
  privateChatList: readonly ChatPlayerMessageVo[] = [];
  /** What the player sent on the channels, as he typed it, newest last. */
  historyList: readonly string[] = [];
  /** What is shown of the players met, by player id; `meetRole` fills it. */
  readonly allRoleDic = new Map<string, ChatShowVo>();
  private readonly partners = new Map<string, ChatPlayerInfoVo>();
  private readonly channels = new Map<number, ChatVo[]>();
  private readonly unreadChannels = new Set<number>();
  private readonly bus = GameDispatcher.getInstance();

  static getInstance(): ChatManager {
    return singleton(ChatManager);
  }

  /** The sum over all private conversations. */
  get unReadCount(): number {
    return this.privateChatList.reduce((sum, { unReadCount }) => sum + unReadCount, 0);
  }

  /** The newest lines, oldest first. */
  getChannelData(channel: number): readonly ChatVo[] {
    return this.channels.get(channel) ?? [];
  }

  getChannelNeedRead(channel: number): boolean {
    return this.unreadChannels.has(channel);
  }

  setChannelNeedRead(channel: number, needsRead: boolean): void {
    if (needsRead === this.unreadChannels.has(channel)) return;
    if (needsRead) this.unreadChannels.add(channel);
    else this.unreadChannels.delete(channel);
    this.bus.emit(EventName.CHAT_CHANNEL_NEW);
  }

  /** A text sent before moves to the end. */
  addHistory(text: string): void {
    this.historyList = [...this.historyList.filter((it) => it !== text), text].slice(-HISTORY_MAX);
  }

  /** Adds a line of the server, which is marked-up text. */
  addSystemChat(channel: number, html: string, params: readonly NoticeParamVo[]): void {
    this.addLine(Object.assign(new ChatVo(), { isSystem: true, channel, content: html, params }));
  }

  /** The entry of a player in `allRoleDic`, which is made when he is new. */
  meetRole(playerId: string): ChatShowVo {
    const role = this.allRoleDic.get(playerId) ?? new ChatShowVo(playerId);
    this.allRoleDic.set(playerId, role);
    return role;
  }

  getPrivateChatData(playerId: string): ChatPlayerMessageVo | undefined {
    return this.privateChatList.find((chat) => chat.playerId === playerId);
  }

  /** There is one for every conversation, and for every player whom a private chat was asked for with. */
  getRoleInfoById(playerId: string): ChatPlayerInfoVo | undefined {
    return this.partners.get(playerId);
  }

  parseChatMsg(message: M_CHAT): void {
    this.meetRole(message.senderId.toString()).parseByChatData(message);
    if (message.channel.value === ChatConst.PRIVATE) this.addPrivateLine(message);
    else this.addLine(ChatVo.fromMessage(message));
  }

  parseChatPlayerMsg(message: M_CHAT_PLAYER): void {
    const playerId = message.id.toString();
    const playerInfo = this.partnerOf(playerId);
    playerInfo.parsePlayerInfoMsg(message);
    this.meetRole(playerId).parseByPlayerData(message);
    this.bus.emit(EventName.OPEN_CHAT_PRIVATE_PANEL, { playerInfo });
  }

  parseChatPlayerOnlineMsg({ playerId, isOnline }: M_CHAT_PLAYER_ONLINE): void {
    this.getRoleInfoById(playerId.toString())?.updateOnlineState(isOnline.value === 1);
  }

  /** Puts the conversation with a player first, and begins one if there is none. */
  bringPrivateChatFirst({ playerId, name }: ChatPlayerInfoVo): void {
    const known = this.getPrivateChatData(playerId);
    if (known) this.privateChatList = [known, ...this.privateChatList.filter((chat) => chat !== known)];
    else this.announce(Object.assign(this.beginPrivateChat(playerId), { playerName: name }));
  }

  removePrivateChat(playerId: string): void {
    const closed = this.getPrivateChatData(playerId);
    if (!closed) return;
    closed.removeEventListener(ChatPlayerMessageVo.UNREAD_COUNT_CHANGE, this.tellUnread, this);
    this.privateChatList = this.privateChatList.filter((chat) => chat !== closed);
    this.bus.emit(EventName.PRIVATE_CHAT_CLOSE_ONCE, { playerId });
    this.tellUnread();
  }

  private addLine(line: ChatVo): void {
    const { channel } = line;
    for (const list of new Set([channel, ChatConst.ALL])) {
      this.channels.set(list, [...this.getChannelData(list), line].slice(-ChatConst.CHAT_MAX));
    }
    if (!line.isSystem && !line.isSelf) this.setChannelNeedRead(channel, true);
    this.bus.emit(EventName.CHAT_DATA_CHANGE, line);
  }

  private addPrivateLine(message: M_CHAT): void {
    const sender = message.senderId.toString();
    const isOwn = sender === RoleManager.getInstance().roleInfo.playerID;
    const partner = isOwn ? message.recvId.toString() : sender;
    const known = this.getPrivateChatData(partner);
    const chat = known ?? this.beginPrivateChat(partner);
    chat.parseDataMsg(message);
    this.partnerOf(partner).parseChatPrivateMsg(message);
    if (!known) this.announce(chat);
  }

  private partnerOf(playerId: string): ChatPlayerInfoVo {
    const partner = this.partners.get(playerId) ?? new ChatPlayerInfoVo(playerId);
    this.partners.set(playerId, partner);
    return partner;
  }

  private beginPrivateChat(playerId: string): ChatPlayerMessageVo {
    const chat = new ChatPlayerMessageVo(playerId);
    chat.addEventListener(ChatPlayerMessageVo.UNREAD_COUNT_CHANGE, this.tellUnread, this);
    this.privateChatList = [chat, ...this.privateChatList];
    return chat;
  }

  private announce(chat: ChatPlayerMessageVo): void {
    this.bus.emit(EventName.CHAT_PRIVATE_ADD, chat);
    this.tellUnread();
  }

  private tellUnread(): void {
    this.bus.emit(EventName.EVENT_PRIVATE_CHAT_UNREAD, { count: this.unReadCount });
  }
}
