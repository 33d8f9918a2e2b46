/*
 * Shows the privileges and the two gifts of the selected VIP level. The arrows go through
 * `select`, which moves the list back to its top and calls `draw`; `draw` alone refreshes the same
 * level and leaves the scroll position as it was. The gifts look after themselves once they are
 * given the level.
 */
import { Image } from '#core/lib/Image';
import { Box, Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { VipGiftType } from './VipConst';
import { VipGiftItem } from './VipGiftItem';
import { VipManager } from './VipManager';
import { VipNumber } from './VipNumber';

/**
 * Stands above the first line and below each one.
 */
const LINE_GAP = 15;

/** One VIP level at a time: its privileges and its two gifts, between the arrows that page. */
export class VipLevelPage extends BaseContainer {
  private selected: number;
  private heading: VipNumber;
  private list: Scroller;
  /** Those beyond the level's count are off the list, for later. */
  private lines: { box: Box; label: Label }[];
  private costGift: VipGiftItem;
  private freeGift: VipGiftItem;
  private previous: SimpleButton;
  private next: SimpleButton;

  select(level: number): void {
    // A scroll that is still running would carry the list away from the top again, so it is
    // stopped first.
    this.list.stopAnimation();
    this.list.scrollV = 0;
    this.selected = level;
    this.draw();
  }

  draw(): void {
    const { selected } = this;
    const manager = VipManager.getInstance();
    this.heading.level = selected;
    // A level without a row gives an empty list; its gifts hide themselves in that case.
    this.drawPrivileges(manager.getVipVoByLvl(selected)?.desList ?? []);
    this.costGift.setData(VipGiftType.CostGift, selected);
    this.freeGift.setData(VipGiftType.FreeGift, selected);
    // At either end the arrow that would lead beyond the range disappears.
    this.previous.visible = selected > manager.minVipLvl;
    this.next.visible = selected < manager.maxVipLvl;
    this.previous.setBubble(manager.checkPreviousBubble(selected));
    this.next.setBubble(manager.checkNextBubble(selected), -34);
  }

  protected override configUI(): void {
    // Stands until the first `select`; a `draw` before that would show level 0.
    this.selected = 0;
    this.lines = [];
    this.touchEnabled = false;
    this.add(stretched('card'), { x: 234, y: 235, width: 420, height: 435 });
    this.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { x: 254, y: 238, width: 380, height: 34 });
    this.heading = this.add(new VipNumber(), { x: 366, y: 240 });
    this.add(new Image('vipSkin_json.privileges_png'), { x: 462, y: 239 });
    this.list = this.add(new Scroller(), { x: 262, y: 272, width: 365, height: 396 });
    this.list.set({ scrollPolicyH: 'off', bounces: false });
    // Both cells are taken from the pool once and stay with the page, which just gives them new
    // data.
    this.costGift = this.add(VipGiftItem.getVipGiftItem(), { x: 666, y: 235 });
    this.freeGift = this.add(VipGiftItem.getVipGiftItem(), { x: 666, y: 455 });
    this.previous = this.add(new SimpleButton('dupSkin_json.arrow_1_png'), { x: 172, y: 405 });
    // The same picture as the left arrow, mirrored, so it extends to the left of its x.
    this.next = this.add(new SimpleButton('dupSkin_json.arrow_1_png'), { x: 1108, y: 405, scaleX: -1 });
    // The level is held within the range here too, and does not depend on the arrow being hidden
    // at the end.
    this.onFastTap(this.previous, () => this.select(Math.max(this.selected - 1, VipManager.getInstance().minVipLvl)));
    this.onFastTap(this.next, () => this.select(Math.min(this.selected + 1, VipManager.getInstance().maxVipLvl)));
  }

  private drawPrivileges(texts: readonly string[]): void {
    // Takes the lines off the list but keeps them in `lines`, so a level with fewer privileges
    // shows none of the previous one's.
    this.list.content.removeChildren();
    let y = LINE_GAP;
    for (const [index, htmlText] of texts.entries()) {
      this.lines[index] ??= createLine();
      const { box, label } = this.lines[index];
      // The text has to be set before the height is read, since the height of the label follows
      // from it.
      label.htmlText = htmlText;
      this.list.content.add(box, { y, height: label.height + LINE_GAP });
      // With a label 40 high the box gets 55, so the first line at 15 puts the second at 70.
      y += box.height;
    }
  }
}

function createLine(): { box: Box; label: Label } {
  const box = new Box();
  box.add(new Image('iconSkin_json.icon_3_png'), { y: 3 });
  // The fixed width makes the height depend on the text, and 30 + 332 stays within the list's
  // width of 365.
  return { box, label: box.add(new Label(), { x: 30, width: 332, size: 22, lineSpacing: 8 }) };
}
