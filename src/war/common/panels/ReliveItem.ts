/*
 * Shows one fallen general with his count of revivals, and lets a tap select or clear him. The
 * card flips its own state first and then reports it with `EVENT_TAP`, so the owner can still
 * overrule it through `setState`. `setData` and `reset` let one card serve several generals in
 * turn.
 */
import { Image } from '#core/lib/Image';
import { Box, eventType, Shape } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { LaneGeneralStateVo } from '../LaneGeneralStateVo';

const word = languageTexts({ revivals: 100336 });

const [WIDTH, HEIGHT] = [155, 186];

/** A fallen general, to choose for revival. */
export class ReliveItem extends BaseContainer {
  /**
   * `state` is the selection after the tap.
   */
  static readonly EVENT_TAP = eventType<{ vo: LaneGeneralStateVo; state: boolean }>('EVENT_TAP');

  data: LaneGeneralStateVo | undefined;
  private head: MasterHeadGrid;
  private revivals: Label;
  private cover: Box;

  /**
   * The cover's visibility is the selection itself; there is no second flag that could drift from
   * it.
   */
  get isSelect(): boolean {
    return this.cover.visible;
  }

  setData(general: LaneGeneralStateVo): void {
    this.data = general;
    this.head.show(general.generalId, HeadMode.OWN_LEVEL);
    const { reliveTimes, maxTimes, isSpent } = general;
    // Red once the general is spent, green while he can still be revived.
    const color = isSpent ? ColorUtil.RED_STR : ColorUtil.GREEN_STR;
    this.revivals.htmlText = HtmlUtil.color(word('revivals', reliveTimes, maxTimes), color);
  }

  /**
   * Emits nothing, so an owner may call it from within its `EVENT_TAP` listener without a loop.
   */
  setState(isSelected: boolean): void {
    this.cover.visible = isSelected;
  }

  /**
   * Call it before the card is put aside: it clears the selection, which `setData` leaves as it
   * is.
   */
  reset(): void {
    this.setState(false);
    this.head.reset();
    this.data = undefined;
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    this.head = this.add(new MasterHeadGrid(), { x: 22, y: 10 });
    this.add(new Image('bgSkin_json.bg_11_png', [5, 5, 2, 2]), { x: 2, y: HEIGHT - 34, width: WIDTH - 4, height: 32 });
    this.revivals = this.add(new Label(), { y: HEIGHT - 29, width: WIDTH, size: 22, textAlign: 'center' });
    // Takes no touches, so that a second tap reaches the card and clears the selection.
    this.cover = this.add(new Box(), { visible: false, touchable: false });
    this.cover.add(new Shape().rect(0, 0, WIDTH, HEIGHT, { fill: 0x000000 }), { alpha: 0.4 });
    this.cover.add(new Image('prepFightSkin_json.prepFight_3_png'), { x: WIDTH / 2, y: HEIGHT / 2, centered: true });
    this.onTap(this, () => {
      // An empty card ignores taps; there is no general to report.
      if (!this.data) return;
      this.setState(!this.isSelect);
      this.emit(ReliveItem.EVENT_TAP, { vo: this.data, state: this.isSelect });
    });
  }
}
