/*
 * Draws one report as a row with its time, title, outcome picture and a dot while it is unclaimed.
 * The row may be given another report at a later time, so its listener for `CHANGE` has to move
 * along with the data. `hearClaim` does this, both when the row becomes active and when its data
 * change on stage.
 */
import { Image } from '#core/lib/Image';
import type { Listener } from '#engine';
import { ReportResult } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { CountryWarReportVo } from './CountryWarReportVo';

const [WIDTH, HEIGHT] = [426, 113];
const SHEET = 'countryWarReport_json.';

/** A battle in the list of reports. */
export class ReportItem extends BaseItemRenderer<CountryWarReportVo> {
  private time: Label;
  private title: Label;
  private result: Image;
  private dot: Image;
  private frame: Image;
  /**
   * The listener on the report now shown, kept so that it can be cancelled when another takes its
   * place.
   */
  private claims: Listener | undefined;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(new Image(`${SHEET}4_png`));
    this.time = this.add(new Label(), { x: 22, y: 20, size: 24, textColor: 0x8799b4 });
    this.title = this.add(new Label(), { x: 22, y: 62, width: 280, size: 24, textColor: 0xffffff });
    this.result = this.add(new Image(), { x: 352, y: 56, centered: true });
    this.frame = this.add(new Image(`${SHEET}5_png`), { visible: false, touchable: false });
    this.dot = this.add(new Image('iconSkin_json.icon_red_png'), { x: WIDTH - 32, y: 4 });
  }

  protected override active(): void {
    this.hearClaim();
  }

  protected override dataChanged(): void {
    const { time, title, result } = this.data;
    this.time.text = TimeUtil.getTimeStr2(time);
    this.title.text = title;
    // The number is part of the picture's name: a win gives `countryWarReport_json.1_png`, a loss
    // the one with 2.
    const picture = result === ReportResult.WON ? 1 : 2;
    this.result.source = result === ReportResult.WATCHED ? '' : `${SHEET}${picture}_png`;
    this.drawDot();
    // Off the stage there is no need to listen yet, as `active` does it when the row comes on.
    if (this.onStage) this.hearClaim();
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }

  private hearClaim(): void {
    // Without this the row would go on hearing the former report, and listeners would pile up with
    // each change of data.
    this.claims?.cancel();
    this.claims = this.listen(this.data, CountryWarReportVo.CHANGE, this.drawDot);
  }

  private drawDot(): void {
    this.dot.visible = this.data.isGet === 0;
  }
}
