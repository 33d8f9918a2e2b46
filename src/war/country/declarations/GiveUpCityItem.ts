/*
 * Draws one row of the list of cities that can be given up and asks for confirmation before
 * anything happens. `configUI` builds the labels from the shared column widths, and `dataChanged`
 * fills them again whenever the row gets a city. A confirmed question goes out on the bus, where
 * the controller makes its own checks.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Alert } from '#ui/base/Alert';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarConst } from '../CountryWarConst';
import type { CityVo } from '../cities/CityVo';

const word = languageTexts({ ok: 103, cancel: 104, ask: 983, giveUp: 100362 });

const [WIDTH, HEIGHT] = [803, 65];

/** A city of the player's guild, with the button that gives it up. */
export class GiveUpCityItem extends BaseItemRenderer<CityVo> {
  /** The width of each column; the last holds the button. */
  static readonly COLUMNS = [131, 172, 150, 190, 163];

  private stripe: Image;
  private texts: Label[];

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image('countryWarWolrdMap_json.list_item_bg_png'), { width: WIDTH, height: HEIGHT });
    this.texts = [];
    let x = 0;
    // The last column is left out because it holds the button. The four labels start at 0, 131,
    // 303 and 453, and `x` ends at 643, which puts the button at 673.
    for (const width of GiveUpCityItem.COLUMNS.slice(0, -1)) {
      this.texts.push(this.add(new Label(), { x, y: 21, width, size: 22, textAlign: 'center' }));
      x += width;
    }
    const button = this.add(new SimpleButton('btnSkin_json.btn_12_png', word('giveUp')), { x: x + 30, y: 9 });
    button.set({ width: 100, height: 46, labelSize: 22 });
    this.onTap(button, this.askGiveUp);
  }

  protected override dataChanged(): void {
    const { cityName, cityType, getTime } = this.data;
    // Every second row is striped: index 0 is plain and index 1 has the stripe.
    this.stripe.visible = this.itemIndex % 2 === 1;
    const row = [this.itemIndex + 1, cityName, CountryWarConst.getCityTypeStr(cityType), TimeUtil.getTimeStr3(getTime)];
    // The values stand in the order of the columns and must not outnumber the four labels, or the
    // lookup would find no label to write to.
    for (const [index, text] of row.entries()) this.texts[index].text = String(text);
  }

  private askGiveUp(): void {
    // Taken when the question is asked, so that the answer concerns this city even if the row has
    // been given another one in the meantime.
    const { id } = this.data;
    Alert.ask({
      text: word('ask'),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      onOk: () => GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_GIVE_UP_CITY, id),
    });
  }
}
