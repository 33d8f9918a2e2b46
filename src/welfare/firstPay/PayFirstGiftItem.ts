/*
 * Shows one day as a cell of the panel's row: the parts are built once, and each new day only
 * refills them, so everything that depends on the day is set again there.
 */
import { Image } from '#core/lib/Image';
import { FirstPayState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { word } from '../offers/offerTexts';
import { AwardGrid } from '../shared/AwardGrid';
import type { PayFirstGiftDayVo } from './PayFirstGiftDayVo';

const GROUND_OVERHANG = 8;

/** One day of the double first-pay gift with its awards; a day that can be claimed is lit. */
export class PayFirstGiftItem extends BaseItemRenderer<PayFirstGiftDayVo> {
  private ground: Image;
  private dayLine: Label;
  private awards: AwardGrid;
  private seal: Image;

  setData(day: PayFirstGiftDayVo): void {
    this.data = day;
  }

  protected override configUI(): void {
    this.set({ width: 180, height: 170 });
    // The ground is wider than the cell by 8 on either side, so 196 for a cell of 180.
    const overhang = { left: -GROUND_OVERHANG, right: -GROUND_OVERHANG, percentHeight: 100 };
    this.ground = this.add(new Image('', [16, 16, 16, 16]), overhang);
    this.dayLine = this.add(new Label(), { horizontalCenter: 0, y: 14, size: 22, textColor: 0xf0c765, bold: true });
    this.awards = this.add(new AwardGrid({ pitch: 93, isSmall: true, hasNames: true, hasLight: true }), { y: 48 });
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { x: 22, y: 40, touchable: false });
  }

  protected override dataChanged(): void {
    const { day, state, awardList } = this.data;
    this.ground.source = state === FirstPayState.CanRec ? 'offers_json.today_png' : 'offers_json.day_png';
    this.dayLine.text = word('day', day);
    // Moves the start left by half of the reckoned row width, to keep the row about the same
    // middle: one award starts at 96 - 42 = 54, two at 96 - 93 = 3.
    this.awards.x = 96 - (102 * awardList.length - 18) / 2;
    this.awards.show(awardList);
    this.seal.visible = state === FirstPayState.HasRec;
  }
}
