/*
 * Lists the recommended players and lets the player ask for others. On activation it shows what
 * FriendManager already holds and requests the recommendations; each update event then fills the
 * list again. The refresh button sends a request of its own, held back by a cool-down.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ButtonCoolDown } from '#ui/widgets/ButtonCoolDown';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatConst } from '../chat/ChatConst';
import { FriendManager } from './FriendManager';
import { FriendRecommendItem } from './FriendRecommendItem';
import { friendWord, word } from './friendTexts';

/** Players whom the server recommends, a few at a time. */
export class FriendRecommendView extends BaseContainer {
  private list: ZorScroller<FriendRecommendItem>;
  private coolDown: ButtonCoolDown;

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_16_png'), { width: 516 });
    this.add(new Label(friendWord('recommended')), { x: 20, y: 15, size: 22 });
    const refreshButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('refresh')), {
      x: 404,
      y: 6,
      width: 100,
      height: 40,
      labelSize: 20,
    });
    this.onTap(refreshButton, this.refresh);
    this.coolDown = new ButtonCoolDown(refreshButton);
    this.list = this.add(new ZorScroller(FriendRecommendItem, 423, 250, 0, 3), { x: 50, y: 60 });
  }

  protected override active(): void {
    // The listener stands before the request goes out, so the answer cannot be missed. The fill in
    // between shows the list the manager has now, since the answer comes later.
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_FRIEND_RECOMMEND_UPDATE, this.fill);
    this.fill();
    GameDispatcher.getInstance().emit(EventName.REQ_FRIEND_RECOMMEND);
  }

  private fill(): void {
    this.list.dataProvider = FriendManager.getInstance().friendRecommendList;
  }

  private refresh(): void {
    const { left } = this.coolDown;
    // While seconds are left, a tap sends nothing and only tells how many. The wait starts with
    // the request, not with its answer.
    if (left > 0) {
      Message.show(word('refreshLater', left));
      return;
    }
    GameDispatcher.getInstance().emit(EventName.REQ_FRIEND_RECOMMEND_REFRESH);
    this.coolDown.start(ChatConst.CHAT_CD_TIME);
  }
}
