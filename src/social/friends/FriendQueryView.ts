/*
 * Lets the player look for someone by name and shows whoever was found as a row above the
 * recommendations. A tap on the button sends the trimmed name over the game's bus; the answer
 * comes back separately, as an event of FriendManager, and ends in show(). That method swaps the
 * hint for the row or back, and leaving the view clears the result through it too.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { FriendManager } from './FriendManager';
import { FriendRecommendItem } from './FriendRecommendItem';
import { FriendRecommendView } from './FriendRecommendView';
import type { FriendVo } from './FriendVo';
import { friendWord } from './friendTexts';

/** The search for a player by his name, over those whom the server recommends. */
export class FriendQueryView extends BaseContainer {
  private input: EditableText;
  private hint: Label;
  private found: FriendRecommendItem;

  protected override configUI(): void {
    this.add(stretched('field'), { width: 396, height: 52 });
    this.input = this.add(new EditableText(), { x: 16, y: 14, width: 364, height: 26, size: 24, maxChars: 20 });
    this.input.prompt = friendWord('namePrompt');
    const button = new SimpleButton('btnSkin_json.btn_2_png', friendWord('search'));
    this.onTap(this.add(button, { x: 404, width: 112, height: 52 }), this.search);
    this.hint = this.add(new Label(friendWord('searchHint')), { y: 104, width: 516, size: 20, textAlign: 'center' });
    this.hint.textColor = 0x8799b4;
    // Made once but not added: show() puts it in the view only while there is somebody to show.
    this.found = new FriendRecommendItem();
    this.add(new FriendRecommendView(), { y: 180 });
  }

  protected override active(): void {
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_FRIEND_QUERY_RETURN, ({ data }) => this.show(data));
  }

  /** Whoever was found may have changed by the next time. */
  protected override deActive(): void {
    this.show(undefined);
  }

  private search(): void {
    // Spaces alone leave an empty name, which brings the prompt as a notice and sends no request.
    const name = this.input.text.trim();
    if (name) GameDispatcher.getInstance().emit(EventName.REQ_FRIEND_QUERY, { name });
    else Message.show(friendWord('namePrompt'));
  }

  private show(player: FriendVo | undefined): void {
    this.hint.visible = !player;
    // Taken out in either case, so undefined leaves the hint alone and a player is added afresh.
    this.found.removeFromParent();
    if (!player) return;
    this.found.data = player;
    this.add(this.found, { x: 50, y: 62 });
  }
}
