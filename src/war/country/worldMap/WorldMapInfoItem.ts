/*
 * Renders a row with a city's yields beside a piece of the country map around it. dataChanged
 * looks up the city and fills the texts, while the map piece follows both the city and the row's
 * presence on the stage. This row owns that bitmap: drawCut and deActive go through dropCut, which
 * disposes of it before the reference is lost.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Rect, Shape } from '#engine';
import { PropsManager } from '#items/PropsManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { type WorldMapInfoVo, YIELDS } from './WorldMapInfoVo';

const word = languageTexts({ hours: 100274, gathered: 100396 });

const [WIDTH, HEIGHT] = [789, 128];
/** The cut of the map, and where the city lies in it. */
const WINDOW = { x: 9, y: 10, width: 233, height: 109, cityX: 139, cityY: 54 };
const WHITE = '#dcdcdc';
/**
 * Each `field` names the number read from WorldMapInfoVo, and `tid` the item whose name and icon
 * stand before it. The order also ties LINES to `amounts` by index.
 */
const LINES = [
  { field: 'money', tid: YIELDS.money, x: 276, y: 24 },
  { field: 'lc', tid: YIELDS.lc, x: 530, y: 24 },
  { field: 'item', tid: YIELDS.item, x: 276, y: 74 },
] as const;

/** A city of the player's guild, as it lies on the map, with its yields. */
export class WorldMapInfoItem extends BaseItemRenderer<WorldMapInfoVo> {
  private city: CityVo | undefined;
  private cut: Image;
  private picture: Image;
  private kind: Image;
  private amounts: Label[];
  private hours: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT - 4 });
    this.add(stretched('hollow'), { x: 246, y: 8, width: 532, height: 108 });
    const { x, y, width, height } = WINDOW;
    this.cut = this.add(new Image(), { x, y, width, height });
    // The mask takes the same rectangle as the cut and gives it round corners.
    this.cut.mask = this.add(new Shape().roundRect(x, y, width, height, 12, { fill: 0 }));
    // This centre matches the city's place in the cut: 148 - 9 is cityX 139 and 64 - 10 is cityY
    // 54. Moving one without the other sets the picture beside its spot on the map.
    this.picture = this.add(new Image(), { x: 148, y: 64, centered: true, scale: 0.6 });
    this.add(new Image('countryWarWolrdMap_json.frame_png'), { x, y });
    this.kind = this.add(new Image(), { x: 11, y: 5 });
    this.amounts = LINES.map(({ tid, ...place }) => this.addAmount(tid, place.x, place.y));
    this.hours = this.add(new Label(), { x: 530, y: 80, size: 20, textColor: 0x8799b4 });
  }

  protected override deActive(): void {
    this.dropCut();
  }

  protected override active(): void {
    // Makes the cut that dataChanged had to leave out, or deActive dropped, while the row was off
    // the stage.
    this.drawCut();
  }

  protected override dataChanged(): void {
    const { data } = this;
    const city = CountryWarManager.getInstance().getCityVo(data.cityId);
    // A cut reads pixels back, so it is made anew for another city only.
    if (city !== this.city) {
      // Must be set before drawCut, which reads the position from this field.
      this.city = city;
      this.picture.source = city?.cityModel ?? '';
      this.kind.source = city ? `countryWarWolrdMap_json.typeIcon_${city.cityType}_png` : '';
      this.drawCut();
    }
    for (const [index, { field }] of LINES.entries()) this.amounts[index].text = MoneyUtil.formatMoney(data[field]);
    this.hours.htmlText = word('gathered') + HtmlUtil.color(`${data.time}${word('hours')}`, WHITE);
  }

  private addAmount(tid: number, x: number, y: number): Label {
    const row = PropsManager.getInstance().getPropConfigData(tid);
    // Money icons are found by tid, the item's through its config row. The two kinds of picture
    // need different scales, 0.7 and 0.35.
    const icon = tid === YIELDS.item ? UrlManager.getPropIconUrl(row?.icon ?? 0) : MoneyUtil.getMoneyIconUrlByTid(tid);
    this.add(new Image(icon), { x, y: y + 16, scale: tid === YIELDS.item ? 0.35 : 0.7, centered: true });
    const name = this.add(new Label(`${row?.name ?? ''}：`), { x: x + 26, y: y + 6, size: 20, textColor: 0x8799b4 });
    // The amount starts where the name ends, so its place depends on the name's measured width and
    // is fixed when the row is built.
    return this.add(new Label(), { x: name.x + name.width, y: y + 6, size: 20 });
  }

  private drawCut(): void {
    this.dropCut();
    if (!this.onStage || !this.city) return;
    const { x, y } = this.city;
    // In coordinates of the country map: a city at (1000, 600) gives a cut from (861, 546), 233
    // wide and 109 high.
    const rect = new Rect(x - WINDOW.cityX, y - WINDOW.cityY, WINDOW.width, WINDOW.height);
    this.cut.bitmap = CountryWarManager.getInstance().getCountryMapImg(rect) ?? null;
  }

  private dropCut(): void {
    this.cut.bitmap?.dispose();
    this.cut.bitmap = null;
  }
}
