/*
 * Adds a close button and live presence to the row of a chat partner. Closing slides the row out
 * for 400 ms and then emits the request that ends the conversation. A row can be given another
 * partner at any time, so `dataChanged` undoes the slide and moves the presence listener along.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { clock, type Listener, stopTweens } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatManager } from '../chat/ChatManager';
import { ChatPlayerInfoVo } from '../chat/ChatPlayerInfoVo';
import { FriendLeftItem } from './FriendLeftItem';
import { word } from './friendTexts';

const CLOSING_MS = 400;

/** The partner of a private conversation. While selected, it offers to close that. */
export class FriendMessageItem extends FriendLeftItem {
  private closeButton: SimpleButton;
  private presence: Listener | undefined;

  /**
   * The rows built in `FriendMessageView` are given no `time`, from which the inherited text is
   * reckoned.
   */
  protected override get offlineText(): string {
    return word('offline');
  }

  protected override configUI(): void {
    super.configUI();
    this.closeButton = this.add(new SimpleButton('btnSkin_json.btn_9_png'), {
      x: 396,
      y: 30,
      scale: 1.5,
      rotation: 90,
      visible: false,
    });
    this.onTap(this.closeButton, this.closeChat);
  }

  protected override active(): void {
    super.active();
    this.followPresence();
  }

  protected override dataChanged(): void {
    // The row may have slid out with its last conversation.
    stopTweens(this);
    this.set({ x: 0, alpha: 1 });
    super.dataChanged();
    // Off the stage this is left to `active`, which follows the partner of that moment.
    if (this.onStage) this.followPresence();
  }

  protected override selectedChanged(): void {
    super.selectedChanged();
    this.closeButton.visible = this.selected;
  }

  private followPresence(): void {
    // Cancelled before the partner is looked up, so that a row whose new partner is unknown
    // doesn't go on following the former one.
    this.presence?.cancel();
    const { data } = this;
    const partner = ChatManager.getInstance().getRoleInfoById(data.id);
    if (!partner) return;
    this.presence = this.listen(partner, ChatPlayerInfoVo.ONLINE_STATE_CHAGNE, () => {
      // The chat keeps a boolean while the row tests for 1, hence the conversion: true becomes 1
      // and false 0.
      data.onlineState = Number(partner.onLine);
      this.drawOnline();
    });
  }

  private closeChat(): void {
    // Taken before the wait, because the row may show somebody else 400 ms later.
    const { id } = this.data;
    // Hidden at once, since a second tap during the slide would start another tween and another
    // request.
    this.closeButton.visible = false;
    this.startTween(this).to({ x: 500, alpha: 0 }, CLOSING_MS);
    // Even if the panel is closed meanwhile.
    clock.setTimeout(() => GameDispatcher.getInstance().emit(EventName.SEND_PRIVATE_CHAT_CLOSE, { id }), CLOSING_MS);
  }
}
