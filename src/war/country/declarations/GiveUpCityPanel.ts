/*
 * Lists the guild's cities under a row of headings, with the remaining count below. The manager is
 * the only source: opening draws both parts from it, and its two events redraw them separately, so
 * a city that is given up leaves the list without the panel being reopened. Pressing a row's
 * button is handled by the row itself.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { CountryWarManager } from '../CountryWarManager';
import { GiveUpCityItem } from './GiveUpCityItem';

const word = languageTexts({
  number: 100363,
  city: 100364,
  kind: 100365,
  takenOn: 100366,
  action: 100367,
  timesLeft: 100368,
});
/**
 * In the order of `GiveUpCityItem.COLUMNS` and equal to it in number, because headings and widths
 * are paired by index.
 */
const HEADINGS = ['number', 'city', 'kind', 'takenOn', 'action'] as const;

/**
 * The headings, the footer and the count are placed from this too, so that they move with the
 * list. The footer begins at 120 + 455 = 575 and the count at 584.
 */
const LIST = { x: 25, y: 120, width: 803, height: 455 };

/** The cities of the player's guild, each of which it can give up, and how many more it may. */
export class GiveUpCityPanel extends PopPanel {
  private list: ZorScroller<GiveUpCityItem>;
  private timesLeft: Label;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(855, 641);
    this.setImgTitle('give_up_city');
    this.setInnerBg(807, 539, 23, 78);
  }

  protected override configUI(): void {
    const { x: left, y: top, width, height } = LIST;
    this.add(new Image('countryWarWolrdMap_json.list_title_png'), { x: left, y: 80, width });
    // Starts at the list's left edge, while the labels inside a row start at 0, so both line up:
    // the third column begins at 25 + 131 + 172 = 328.
    let x = left;
    for (const [index, columnWidth] of GiveUpCityItem.COLUMNS.entries()) {
      const heading = this.add(new Label(word(HEADINGS[index])), { x, y: 88, width: columnWidth, size: 22 });
      heading.textAlign = 'center';
      x += columnWidth;
    }
    this.list = this.add(new ZorScroller(GiveUpCityItem, width, height), { x: left, y: top });
    this.add(new Image('countryWarWolrdMap_json.bottom_bg_png'), { x: left, y: top + height, width });
    this.timesLeft = this.add(new Label(), { x: left, y: top + height + 9, width, size: 22, textAlign: 'center' });
  }

  protected override active(): void {
    const war = CountryWarManager.getInstance();
    // The panel can be opened again, so the rows of the last opening are dropped before the
    // current cities are put in.
    this.list.dataProvider = [];
    this.showData();
    this.updateTimes();
    this.listen(war, CountryWarManager.CITY_UPDATE, this.showData);
    this.listen(war, CountryWarManager.GIVE_UP_TIMES_CHANGE, this.updateTimes);
  }

  private showData(): void {
    this.list.replaceAllDataProvider(CountryWarManager.getInstance().ownCities);
  }

  private updateTimes(): void {
    const { giveUpTimes } = CountryWarManager.getInstance();
    // A count of 2 is white and 0 is red. The colour is added as markup, which is why the label is
    // given `htmlText`.
    const color = giveUpTimes > 0 ? ColorUtil.WHITE_STR : ColorUtil.RED_STR;
    this.timesLeft.htmlText = word('timesLeft') + HtmlUtil.color(giveUpTimes, color);
  }
}
