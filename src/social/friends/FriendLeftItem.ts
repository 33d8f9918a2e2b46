/*
 * Adds the number of unread lines to a friend's row, drawn anew when the row gets its data and on
 * each unread event of the bus.
 */
import { EventName } from '#core/app/EventName';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ChatManager } from '../chat/ChatManager';
import { FriendItem } from './FriendItem';

/** A player to chat with, and how many of his lines are unread. */
export class FriendLeftItem extends FriendItem {
  protected override active(): void {
    super.active();
    this.listenBus(EventName.EVENT_PRIVATE_CHAT_UNREAD, this.updateReadCount);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.updateReadCount();
  }

  private updateReadCount(): void {
    // Without a conversation the count is 0, which also takes away a mark left by the row's former
    // player.
    const count = ChatManager.getInstance().getPrivateChatData(this.data.id)?.unReadCount ?? 0;
    ThingTipManager.setTipIcon(this, count > 0, 2, 2, count);
  }
}
