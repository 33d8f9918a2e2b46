/*
 * Lists the blocked players at the left and offers two buttons for the selected one at the right.
 * Becoming active draws the list already held and asks for a new one, whose arrival runs `fill`
 * again. The buttons change nothing locally: they emit a request, and the rows follow the
 * manager's next update.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FriendItem } from './FriendItem';
import { FriendManager } from './FriendManager';
import { FriendPageBase } from './FriendPageBase';
import { word } from './friendTexts';

/** The players who are blocked. */
export class FriendBlackView extends FriendPageBase {
  private emptyNote: Box;

  protected override configUI(): void {
    this.buildFrame(FriendItem, false);
    // The note is as large as the list and lies over it, so it must not be touchable, or it would
    // catch the taps meant for the rows.
    this.emptyNote = this.add(new Box(), { width: FriendItem.WIDTH, height: 515, touchable: false });
    this.emptyNote.add(new Image('iconSkin_json.icon_wen_bg_png'), { horizontalCenter: 0, y: 170 });
    this.emptyNote.add(new Image('friendSkin_json.playerNo_png'), { horizontalCenter: 0, y: 270 });
    const hint = { y: 120, width: 520, size: 24, textAlign: 'center', lineSpacing: 10 } as const;
    this.side.add(new Label(), hint).htmlText = word('blackListHint');
    this.addButton('btn_2', 'viewInfo', 90, EventName.SEND_OTHER_PLAYER_INFO);
    this.addButton('btn_3', 'unblock', 280, EventName.REQ_BLACK_DEL);
  }

  protected override active(): void {
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_BLACK_LIST_UPDATE, this.fill);
    this.fill();
    GameDispatcher.getInstance().emit(EventName.REQ_BLACK_LIST);
  }

  private addButton(
    picture: string,
    label: Parameters<typeof word>[0],
    x: number,
    request: typeof EventName.SEND_OTHER_PLAYER_INFO | typeof EventName.REQ_BLACK_DEL,
  ): void {
    const button = new SimpleButton(`btnSkin_json.${picture}_png`, word(label));
    this.onTap(this.side.add(button, { x, y: 260, width: 150 }), () => {
      const player = this.selectedPlayer;
      // Without a selection the tap gives a message. A row that can't be found counts as settled,
      // because `undefined !== false`; an `isSettled` of false drops the tap silently.
      if (!player) Message.show(word('nobodySelected'));
      else if (this.list.getItemByIndex(this.list.selectedIndex)?.isSettled !== false)
        GameDispatcher.getInstance().emit(request, { playerId: player.id });
    });
  }

  private fill(): void {
    const { blackList } = FriendManager.getInstance();
    this.emptyNote.visible = blackList.length === 0;
    // No id to keep is passed, so the first player is selected after each update, even if another
    // one was selected before.
    this.showPlayers(blackList);
  }
}
