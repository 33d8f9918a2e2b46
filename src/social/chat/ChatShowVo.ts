import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { FriendInfoSocketVo, M_CHAT, M_CHAT_PLAYER } from '#protocol';

type Shown = Partial<Pick<ChatShowVo, 'name' | 'avatar' | 'vipLevel' | 'titleId'>>;

/** What is shown of a player whom this one has met. A change is announced with `UPDATE_CHAT_SHOW_DATA`. */
export class ChatShowVo {
  /** Written by a player: escape it before it enters markup. */
  name = '';
  avatar = 0;
  /** Its change alone is not announced. */
  frame = 0;
  vipLevel = 0;
  titleId = '';

  constructor(readonly id: string) {}

  parseByChatData(message: M_CHAT): void {
    this.fill(message.senderFrame, {
      name: message.senderName,
      avatar: message.senderAvatar,
      vipLevel: message.senderVipLv.value,
      titleId: message.senderTitleId.toString(),
    });
  }

  parseByPlayerData({ frame, name, avatar, vipLv }: M_CHAT_PLAYER): void {
    this.fill(frame, { name, avatar, vipLevel: vipLv.value });
  }

  parseByFriendData({ frameId, name, headId, vipLvl }: FriendInfoSocketVo): void {
    this.fill(frameId, { name, avatar: headId, vipLevel: vipLvl.value });
  }

  private fill(frame: number, shown: Shown): void {
    const keys = Object.keys(shown) as (keyof Shown)[];
    const isNews = keys.some((key) => this[key] !== shown[key]);
    Object.assign(this, { frame }, shown);
    if (isNews) GameDispatcher.getInstance().emit(EventName.UPDATE_CHAT_SHOW_DATA, { id: this.id });
  }
}
