/*
 * Draws one player as a row: head, name, level, presence and the frame of the selection.
 * `dataChanged` fills everything from the player's data and ends in `drawOnline`, which can also
 * be called alone when just the presence has changed. Head and frame are taken from the chat's
 * record of the player where there is one. Subclasses add buttons or marks, and may replace
 * `offlineText`.
 */
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { stretched } from '#ui/widgets/stretched';
import { ChatManager } from '../chat/ChatManager';
import type { FriendVo } from './FriendVo';
import { friendWord } from './friendTexts';

const ONLINE_COLOR = 0xd0cccc;
const OFFLINE_COLOR = 0x8799b4;
const TEXT_X = 112;

/** A player in the lists of the social panel: who he is, and whether he is there. */
export class FriendItem extends BaseItemRenderer<FriendVo> {
  static readonly WIDTH = 413;
  static readonly HEIGHT = 107;

  private head: RoleHead;
  private offlineLabel: Label;
  private nameLabel: Label;
  private levelLabel: Label;
  private onlineMark: Image;
  private frame: Image;

  /**
   * Rows are told apart by the player's id, not by the object, since the manager builds new
   * objects from each message.
   */
  protected override entryKey({ id }: FriendVo): string {
    return id;
  }

  protected get offlineText(): string {
    // Worked out when the row is drawn, so the text doesn't move on by itself while the row stays
    // on show.
    return TimeUtil.getTimeStrBySeconds5(GameManager.getInstance().clientTime - this.data.time);
  }

  protected drawOnline(): void {
    // Exactly 1 means online; any other value gives the grey head and the offline text.
    const isOnline = this.data.onlineState === 1;
    this.offlineLabel.text = isOnline ? '' : this.offlineText;
    this.onlineMark.visible = isOnline;
    this.nameLabel.textColor = isOnline ? ONLINE_COLOR : OFFLINE_COLOR;
    ColorUtil.setGray(this.head, !isOnline);
  }

  protected override configUI(): void {
    this.set({ width: FriendItem.WIDTH, height: FriendItem.HEIGHT });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.head = this.add(new RoleHead(), { x: 12, y: 10, scale: 0.88 });
    this.nameLabel = this.add(new Label(), { x: TEXT_X, y: 22, size: 24 });
    // Has no x here, because its place depends on the width of the name and is set in
    // `dataChanged`.
    this.levelLabel = this.add(new Label(), { y: 25, size: 20, textColor: OFFLINE_COLOR });
    this.offlineLabel = this.add(new Label(), { x: TEXT_X, y: 62, size: 20, textColor: OFFLINE_COLOR });
    this.onlineMark = this.add(new Image('friendSkin_json.friend_10_png'), { x: TEXT_X, y: 58 });
    // Added last to lie on top of the other parts, and untouchable so that it doesn't catch their
    // taps.
    this.frame = this.add(stretched('selection'), {
      percentWidth: 100,
      percentHeight: 100,
      touchable: false,
      visible: false,
    });
  }

  protected override active(): void {
    // The chat may have told of a new head since.
    this.listenBus(EventName.UPDATE_CHAT_SHOW_DATA, ({ data }) => {
      // Every row on the stage hears this, so the id picks the one concerned. Going through
      // `dataChanged` runs the overrides of subclasses as well.
      if (data.id === this.data.id) this.dataChanged();
    });
  }

  protected override dataChanged(): void {
    const { id, name, lvl, playerAvatarId, frame } = this.data;
    const shown = ChatManager.getInstance().allRoleDic.get(id);
    // `??` falls back only on null or undefined, so any other value from the chat wins over the
    // player's own data.
    this.head.headId = shown?.avatar ?? playerAvatarId;
    this.head.setFrame(shown?.frame ?? frame);
    this.nameLabel.text = name;
    // The chat knows no levels.
    this.levelLabel.text = lvl > 0 ? friendWord('level', lvl) : '';
    // Must follow the setting of the name, whose width it uses: a name 60 wide puts the level at
    // 112 + 60 + 10 = 182.
    this.levelLabel.x = this.nameLabel.x + this.nameLabel.textWidth + 10;
    this.drawOnline();
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }
}
