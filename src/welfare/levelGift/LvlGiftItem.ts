/*
 * Draws one level gift and sends its claim. The state comes from the manager, which weighs the
 * player's level and the claimed list, and decides between button and claimed mark. A tap only
 * emits a request on the manager; the row changes when the page hands out new data after the next
 * list.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import { ReceiveState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ImageFront } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '../shared/AwardGrid';
import { word } from '../window/welfareTexts';
import type { LvlGiftBaseVo } from './LvlGiftBaseVo';
import { LvlGiftManager } from './LvlGiftManager';

/** Three digits stand closer. */
const digitsOf = (level: number) => (level < 100 ? { x: 10, gap: -5 } : { x: 2, gap: -8 });

/** One level gift: its level, its items, and the button that claims it. */
export class LvlGiftItem extends BaseItemRenderer<LvlGiftBaseVo> {
  private level: ImageFront;
  private awards: AwardGrid;
  private button: SimpleButton;
  private claimedMark: Image;

  protected override configUI(): void {
    this.set({ width: 891, height: 123 });
    this.add(new Image('lvlGiftSkin_json.lvlGiftItem_png'));
    // The field holds the number, not the box around it. The x from digitsOf counts from the box:
    // level 80 starts at 42 + 10 = 52, level 100 at 42 + 2 = 44.
    this.level = this.add(new Box(), { x: 42, y: 44 }).add(new ImageFront());
    this.awards = this.add(new AwardGrid({ pitch: 125, isSmall: true, hasNames: true }), { x: 205, y: 9 });
    this.button = this.add(new SimpleButton('lvlGiftSkin_json.getBtn_png'), { x: 712, y: 31 });
    this.claimedMark = this.add(new Image('lvlGiftSkin_json.getIcon_png'), { x: 720, y: 12 });
    this.onTap(this.button, this.claim);
  }

  /**
   * Sets each changing part anew, so nothing of an earlier gift is left in the row. For a gift of
   * level 50, a player of level 40 sees a gray button, one of level 50 a normal button with a tip
   * icon, and after the claim the mark takes the button's place.
   */
  protected override dataChanged(): void {
    const { lv, awradList } = this.data;
    const state = LvlGiftManager.getInstance().getState(this.data);
    const { x, gap } = digitsOf(lv);
    this.level.set({ x }).setText(lv, 'front_active', gap);
    this.awards.show(awradList);
    this.claimedMark.visible = state === ReceiveState.HasReceive;
    this.button.set({ visible: !this.claimedMark.visible, gray: state === ReceiveState.UnReceive });
    ThingTipManager.setTipIcon(this.button, state === ReceiveState.CanReceive, 130, 0);
  }

  /**
   * Compares with the level at the moment of the tap, which may have risen since the row was
   * drawn. A level equal to the gift's is enough.
   */
  private claim(): void {
    const { lv, index } = this.data;
    if (RoleManager.getInstance().roleInfo.playerLvl < lv) Message.show(word('levelTooLow'));
    else LvlGiftManager.getInstance().emit(LvlGiftManager.REQ_GET_AWARD, { id: index });
  }
}
