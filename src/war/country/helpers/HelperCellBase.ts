/*
 * Lays out what the rows of cities have in common and fills it from the row's CityHelperVo. The
 * widgets are placed once, new data rewrites the name and the holder, and a timer keeps the time
 * left current between two changes of data. Subclasses give the width and add their own widgets to
 * the same row.
 */
import { NOBODY } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { CityHelperVo } from './CityHelperVo';
import { goToCity } from './goToCity';
import { GREEN, helperWord, word } from './helperTexts';

const HEIGHT = 96;

/** The base of the helper's rows: a city, its holder, the time left before its battle, and the way there. */
export abstract class HelperCellBase extends BaseItemRenderer<CityHelperVo> {
  /**
   * Read at the start of configUI, before a subclass has added its own widgets, so it must not
   * depend on them. The button hangs on it too: a width of 940 puts it at x 792.
   */
  protected abstract get cellWidth(): number;

  private cityName: Label;
  private owner: Label;
  private time: Label;

  protected override configUI(): void {
    const width = this.cellWidth;
    this.set({ width, height: HEIGHT });
    this.add(stretched('card'), { width, height: HEIGHT - 4 });
    this.cityName = this.add(new Label(), { x: 24, y: 16, size: 24, textColor: ColorUtil.BUTTON_YELLOW });
    this.owner = this.add(new Label(), { x: 24, y: 54, size: 20 });
    this.time = this.add(new Label(), { x: 310, y: 54, width: 240, size: 20 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('go')), { x: width - 148, y: 18 });
    button.set({ width: 130, height: 56 });
    this.onTap(button, () => goToCity(this.data.cityId));
  }

  protected override active(): void {
    this.startTimer(1, this.countDown);
  }

  protected override dataChanged(): void {
    const { cityVo, ownerId, ownerName } = this.data;
    // The name ends up in htmlText, so it is escaped first and coloured second; the other way
    // round the colour tags would be escaped as well.
    const holder = ownerId === NOBODY ? helperWord('nobody') : HtmlUtil.color(HtmlUtil.escape(ownerName), GREEN);
    this.cityName.text = cityVo?.cityName ?? '';
    this.owner.htmlText = helperWord('owner', holder);
    // A row that gets another city would otherwise show the old city's time until the next tick.
    this.countDown();
  }

  private countDown(): void {
    const left = this.data.oddFightTime;
    this.time.text = left > 0 ? helperWord('startsIn', TimeUtil.getTimeStrBySeconds(left)) : '';
  }
}
