/*
 * Draws one row of the city list: the name, the country and the holder as far as the player may
 * know him. configUI builds the stripe, the labels and the button; updateView fills them, called
 * by dataChanged when the row gets its city and by the list's panel when a city changes. A tap on
 * the button emits events that lead to the city and ask for its details.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { GameEvent } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { DefenseCityVo } from '../DefenseCityVo';
import { DefenseConst } from '../DefenseConst';
import { shownDefender } from '../shownDefender';
import { word } from './cityTexts';

const HEIGHT = 53;
const HELD_COLOR = 0xdcdcdc;
const EMPTY_COLOR = 0x798aa4;

/** A city in the city selection, with the way there. */
export class DefenseSelectCityItem extends BaseItemRenderer<DefenseCityVo> {
  static readonly WIDTH = 700;
  /**
   * The panel places its headings by these same numbers, which keeps them in line with the labels
   * below.
   */
  static readonly COLUMNS = [
    { x: 0, width: 200 },
    { x: 200, width: 130 },
    { x: 330, width: 220 },
  ];

  private stripe: Image;
  private columns: Label[];

  /** The change of another city concerns another row. */
  updateView(change?: GameEvent<{ cityId: number }>): void {
    const city = this.data;
    // Without a change the row is redrawn in any case.
    if (change && change.data.cityId !== city.cityId) return;
    const isCenter = city.cityId === DefenseConst.CENTER_CITY_ID;
    this.stripe.source = isCenter ? 'defenseSkin_json.defense_32_png' : 'bgSkin_json.bg_14_png';
    // Rows at even places get a stripe, so 0, 2 and 4 have one and 1 and 3 do not. The panel sorts
    // the centre to place 0, where its own picture shows at full strength.
    this.stripe.set({ visible: city.sortIndex % 2 === 0, alpha: isCenter ? 1 : 0.5 });
    const [name, country, holder] = this.columns;
    name.text = city.cityName;
    country.htmlText = DefenseConst.getColorCountryName(city.country);
    holder.set({ text: shownDefender(city), textColor: city.playerName ? HELD_COLOR : EMPTY_COLOR });
  }

  protected override configUI(): void {
    const { WIDTH, COLUMNS } = DefenseSelectCityItem;
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image(), { width: WIDTH, height: HEIGHT });
    const look = { y: 16, size: 20, textAlign: 'center', touchable: false } as const;
    this.columns = COLUMNS.map((place) => this.add(new Label(), { ...place, ...look }));
    const button = this.add(new SimpleButton('btnSkin_json.btn_20_png', word('goThere')), { x: 568, y: 4 });
    this.onTap(button.set({ width: 112, height: 45, labelSize: 20 }), this.goThere);
  }

  protected override dataChanged(): void {
    this.updateView();
  }

  private goThere(): void {
    const { cityId } = this.data;
    const bus = GameDispatcher.getInstance();
    // The list's panel closes on the first event. The second makes DefenseCityController ask the
    // server, whose answer can then open the city panel.
    bus.emit(EventName.DEFENSE_FOCUS_TO_CITY, cityId);
    bus.emit(EventName.SEND_DEFENSE_CITY_INFO, cityId);
  }
}
