/*
 * Shows the friends beside a chat that follows the selected one. A list update redraws the count
 * and the rows and hands on the player to whom the chat writes, so that he can stay selected. A
 * change of selection turns the chat and asks the server about that friend.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Label } from '#ui/widgets/Label';
import { FriendChatView } from './FriendChatView';
import { FriendLeftItem } from './FriendLeftItem';
import { FriendManager } from './FriendManager';
import { FriendPageBase } from './FriendPageBase';
import type { FriendVo } from './FriendVo';
import { word } from './friendTexts';

/** The friends, and the private chat with the selected one. */
export class FriendView extends FriendPageBase<FriendLeftItem> {
  private chat: FriendChatView;
  private countLabel: Label;

  /** Turns to anybody, friend or not. */
  openChat(playerId: string): void {
    const manager = FriendManager.getInstance();
    if (manager.getFriendVoByPlayerId(playerId)) this.showPlayers(manager.friendList, playerId);
    else {
      // A stranger has no row to select. The selection is dropped before the chat is turned,
      // because selectionChanged() without a friend clears the chat's partner.
      this.deselect();
      this.chat.setPlayerInfo(playerId);
    }
  }

  protected override configUI(): void {
    this.buildFrame(FriendLeftItem, true);
    this.countLabel = this.strip.add(new Label(), { x: 20, y: 15, size: 22 });
    this.chat = this.side.add(new FriendChatView());
  }

  protected override active(): void {
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_FRIEND_LIST_UPDATE, this.showFriends);
    this.showFriends();
  }

  /** The server is asked whether he is online. */
  protected override selectionChanged(friend: FriendVo | undefined): void {
    this.chat.setPlayerInfo(friend?.id);
    if (!friend) return;
    // SocialController reads the flag and remembers the id, so the answer to a mere selection does
    // not open the message tab.
    const request = { roleID: friend.id, isSelection: true };
    GameDispatcher.getInstance().emit(EventName.CHAT_OTHER_PLAYER_INFO_SEND, request);
  }

  private showFriends(): void {
    const { friendList } = FriendManager.getInstance();
    // States are 1 or 0, so their sum is the number online: 1, 0, 1 gives 2 of 3.
    const online = friendList.reduce((sum, { onlineState }) => sum + onlineState, 0);
    this.countLabel.htmlText = word('friendCount', online, friendList.length);
    this.showPlayers(friendList, this.chat.writesTo);
  }
}
