/*
 * Draws one fund entry and lets the player claim it. The list hands entries in through `setData`,
 * which may be called again on the same cell, so each drawing also resets what the last one left.
 * Whether an entry is claimed or due is not stored here but read from the manager, both when
 * drawing and when tapped. A claim leaves as a manager event, and the cell changes only when it is
 * given its data again.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { GameTouch } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ImageFront, ImageFrontHorizontalAlign } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word as activityWord } from '../activityTexts';
import { FundInvestManager } from './FundInvestManager';
import type { FundInvestVo } from './FundInvestVo';

const LEVEL_SCALE = 1.4;
/** The empty room on either side of a digit's picture. */
const DIGIT_MARGIN = 20;
/** From the cell's middle to the button's. */
const BUTTON = { horizontalCenter: 280, verticalCenter: 0 };

/** The cell of one entry: its level, its first award, and the button that claims it. */
export class FundInvestItem extends BaseContainer {
  static readonly HEIGHT = 105;

  private level: ImageFront;
  private icon: Image;
  private count: Label;
  private mark: Image;
  private button: SimpleButton;
  private entry: FundInvestVo | undefined;

  /** Without an entry the last drawing stays, and taps do nothing. */
  setData(entry: FundInvestVo | undefined): void {
    // Stored before the early return, so that an emptied cell cannot claim the entry it still
    // shows.
    this.entry = entry;
    if (!entry) return;
    const award = entry.awardList.at(0);
    this.level.setText(entry.day, 'front_vip', -40);
    // An entry without awards hides the picture and clears the count, as a reused cell would
    // otherwise show the old award.
    this.icon.visible = award !== undefined;
    if (award) this.icon.loadByURL(UrlManager.getPropIconUrl(award.icon));
    this.count.text = award ? String(award.count) : '';
    this.updateState(entry.id);
  }

  protected override configUI(): void {
    this.set({ width: 760, height: FundInvestItem.HEIGHT });
    this.add(new Image('fundInvest_json.itemBg_png'));
    // The number is aligned by its right edge, and the last digit's empty margin is scaled too:
    // 200 + 20 × 1.4 = 228 puts the visible edge at 200.
    const right = 200 + DIGIT_MARGIN * LEVEL_SCALE;
    this.level = this.add(new ImageFront(), {
      x: right,
      y: 31,
      scale: LEVEL_SCALE,
      horizontalAlign: ImageFrontHorizontalAlign.RIGHT,
    });
    this.icon = this.add(new Image(), { x: 316, y: 10, width: 84, height: 84 });
    this.count = this.add(new Label(), { x: 412, y: 38, size: 28 }).set(Label.OUTLINED);
    this.mark = this.add(new Image('fundInvest_json.getState_png'), { x: 372, y: 62 });
    this.button = this.add(new SimpleButton(), BUTTON);
  }

  protected override active(): void {
    this.listen(this.button, GameTouch.TAP, this.onButton);
  }

  private updateState(id: number): void {
    const manager = FundInvestManager.getInstance();
    const isClaimed = manager.getHasGetById(id);
    // Claimed wins over due. A flag of 1 on an unclaimed entry gives the coloured button with a
    // bubble, any other flag the grey one, and a claimed entry a smaller seal.
    const isDue = !isClaimed && manager.getFlagValue(id) === 1;
    const plain = isDue ? 'btnTxtSkin_json.btn_rec_png' : 'btnTxtSkin_json.btn_rec_gray_png';
    this.button.set({
      source: isClaimed ? 'iconSkin_json.icon_seal_ylq_png' : plain,
      gray: !isClaimed && !isDue,
      scale: isClaimed ? 0.8 : 1,
    });
    this.button.setBubble(isDue);
    this.mark.visible = isClaimed;
  }

  private onButton(): void {
    const manager = FundInvestManager.getInstance();
    const id = this.entry?.id;
    // Compared with undefined, so an id of 0 would still count as an entry.
    if (id === undefined) return;
    // The button takes taps in all three states, so the state is asked for again here and only a
    // due entry sends a request.
    if (manager.getHasGetById(id)) Message.show(activityWord('claimed'));
    else if (manager.getFlagValue(id) !== 1) Message.show(activityWord('notEarned'));
    else manager.emit(FundInvestManager.AWARD_REQ, id);
  }
}
