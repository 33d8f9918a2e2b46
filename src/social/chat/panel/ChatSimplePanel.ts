/*
 * Previews the latest chat line and opens the whole panel when tapped. It keeps no lines: on
 * becoming active and at each chat change it asks ChatManager for the newest one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ChatConst } from '../ChatConst';
import { ChatManager } from '../ChatManager';
import { ChatItem } from '../lines/ChatItem';

const TEXT_WIDTH = 388;
const LEAST_HEIGHT = 60;

/** The newest line of all channels, in the corner of the main screen. */
export class ChatSimplePanel extends BaseContainer {
  private line: ChatItem;

  protected override configUI(): void {
    // The extra 30 is the margin of 15 on both sides of the text.
    this.set({ width: TEXT_WIDTH + 30, height: LEAST_HEIGHT });
    this.add(new Image('mainUISkin_json.main_chat_bg_png', [15, 15, 1, 1]), { percentWidth: 100, percentHeight: 100 });
    this.line = this.add(new ChatItem(TEXT_WIDTH), { x: 15, y: 15 });
    // A tap on a name opens the panel too, and no menu.
    this.touchChildren = false;
    this.onTap(this, () => GameDispatcher.getInstance().emit(EventName.OPEN_CHAT_COMMON_PANEL, undefined));
  }

  protected override active(): void {
    this.listenBus(EventName.CHAT_DATA_CHANGE, this.showNewest);
    // Lines may have come while the panel was away, so it does not wait for the next change.
    this.showNewest();
  }

  private showNewest(): void {
    const newest = ChatManager.getInstance().getChannelData(ChatConst.ALL).at(-1);
    // With no lines yet, the panel stays as it is.
    if (!newest) return;
    this.line.setData(newest);
    // A text 22 high would need 52, so the least height of 60 holds; one of 50 gives 80.
    this.height = Math.max(this.line.height + 30, LEAST_HEIGHT);
  }
}
