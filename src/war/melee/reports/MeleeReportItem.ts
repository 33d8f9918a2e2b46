/*
 * Draws one row of the report list, with the battle's city, its time and a picture for the
 * outcome. The parts are built in `configUI`, and `dataChanged` fills them from the row's report.
 * The frame follows the row's selection alone.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { MeleeManager } from '../MeleeManager';
import type { MeleeReportVo } from '../MeleeReportVo';
import { word } from './reportTexts';

const [WIDTH, HEIGHT] = [313, 107];
/** It reaches beyond the cell, under the result. */
const GROUND = { width: 413, height: HEIGHT };

/** A battle in the list of the melee's reports. */
export class MeleeReportItem extends BaseItemRenderer<MeleeReportVo> {
  private title: Label;
  private time: Label;
  private result: Image;
  private frame: Image;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), GROUND);
    this.title = this.add(new Label(), { x: 22, y: 20, size: 24, textColor: 0xffffff });
    this.time = this.add(new Label(), { x: 22, y: 60, size: 22, textColor: 0x8799b4 });
    // At x 345 the picture's middle lies outside the 313 wide cell, but still on the ground, which
    // is 413 wide.
    this.result = this.add(new Image(), { x: 345, y: HEIGHT / 2, centered: true });
    this.frame = this.add(new Image('meleeGeneralSkin_json.selection_png', [14, 14, 2, 2]), GROUND);
    // The frame covers the whole row, so it must let touches through.
    this.frame.set({ visible: false, touchable: false });
  }

  protected override deActive(): void {
    this.selected = false;
  }

  protected override dataChanged(): void {
    const { cityId, time, isWon } = this.data;
    // A city that the manager does not know leaves the name empty.
    this.title.text = word('battleOf', MeleeManager.getInstance().getCityVo(cityId)?.cityName ?? '');
    this.time.text = TimeUtil.getTimeStrBySecond(time);
    this.result.source = `meleeFightSkin_json.meleeFight_${isWon ? 1 : 2}_png`;
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }
}
