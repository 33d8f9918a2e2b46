/*
 * Pairs the list of private conversations with the chat of the selected one. The rows are built
 * anew from `ChatManager` on each change, and a selection travels through `selectionChanged` to
 * the chat view.
 */
import { EventName } from '#core/app/EventName';
import { ChatManager } from '../chat/ChatManager';
import { FriendChatView } from './FriendChatView';
import { FriendMessageItem } from './FriendMessageItem';
import { FriendPageBase } from './FriendPageBase';
import { FriendVo } from './FriendVo';

/** The private conversations. */
export class FriendMessageView extends FriendPageBase<FriendMessageItem> {
  private chat: FriendChatView;

  protected override configUI(): void {
    this.buildFrame(FriendMessageItem, false);
    this.chat = this.side.add(new FriendChatView());
  }

  protected override active(): void {
    // A new conversation must not pull the player out of the one he is reading, so the selection
    // is kept by its id.
    this.listenBus(EventName.CHAT_PRIVATE_ADD, () => this.updatePlayers(partners()));
    // The first partner is selected after a closing, unless a line is being typed to the selected
    // one and he is still listed.
    this.listenBus(EventName.PRIVATE_CHAT_CLOSE_ONCE, () => this.showPlayers(partners(), this.chat.writesTo));
    this.showPlayers(partners());
  }

  protected override selectionChanged(partner: FriendVo | undefined): void {
    this.chat.setPlayerInfo(partner?.id);
  }
}

function partners(): FriendVo[] {
  const manager = ChatManager.getInstance();
  return manager.privateChatList.map(({ playerId: id }) => {
    const partner = manager.getRoleInfoById(id);
    // A partner the chat has no details of still gets a row, so his conversation can be selected
    // and closed.
    if (!partner) return Object.assign(new FriendVo(), { id });
    const { name, onLine, avatar: playerAvatarId, vipLv: vipLvl } = partner;
    return Object.assign(new FriendVo(), { id, name, onlineState: Number(onLine), playerAvatarId, vipLvl });
  });
}
