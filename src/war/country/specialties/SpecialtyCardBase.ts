/*
 * Lays out a card once in configUI and fills it from a Specialty in dataChanged. The record holds
 * only the city's id and its items, so name and holder are looked up in CountryWarManager.
 * Subclasses decide what the button says and does.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { NOBODY } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { Specialty } from '../CountryWarCitiesBase';
import { CountryWarManager } from '../CountryWarManager';

const WIDTH = 212;
const HEIGHT = 266;
const CELL_SCALE = 0.8;
const CELL_SIZE = 112 * CELL_SCALE;

/** The base of a list's cards of a city with its specialty, its holder and a button. */
export abstract class SpecialtyCardBase extends BaseItemRenderer<Specialty> {
  protected button: SimpleButton;
  private cityName: Label;
  private cell: PropsGrid;
  private itemName: Label;
  private holder: Box;
  private holderName: Label;

  /**
   * Called on a tap of the button; the label is left to the subclass, which can set it once this
   * class's configUI has made the button.
   */
  protected abstract onButton(): void;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { x: 3, y: 3, width: WIDTH - 12, height: HEIGHT - 8 });
    // The card's frame runs from 3 to 203, so its middle is 103, which is half of WIDTH - 6. Cell
    // and button are centred on the same width: the button lands at (206 - 130) / 2 = 38.
    const line = { width: WIDTH - 6, textAlign: 'center' } as const;
    this.cityName = this.add(new Label(), { ...line, y: 12, size: 24, textColor: 0x05df38 });
    this.cell = this.add(new PropsGrid(), { x: (WIDTH - 6 - CELL_SIZE) / 2, y: 44, scale: CELL_SCALE });
    this.itemName = this.add(new Label(), { ...line, y: 138, size: 20 });
    this.holder = this.add(new Box(), { x: 14, y: 166 });
    this.holder.add(new Image('royalPalaceSkin_json.royalPalace_10_png'));
    this.holderName = this.holder.add(new Label(), { x: 34, y: 4, width: 144, size: 20, textColor: 0xdcdcdc });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: (WIDTH - 6 - 130) / 2, y: 196 });
    this.onTap(this.button, this.onButton);
  }

  protected override dataChanged(): void {
    const { cityId, itemList } = this.data;
    const city = CountryWarManager.getInstance().getCityVo(cityId);
    // Only the first item is shown; with an empty list `item` is undefined and the name stays
    // blank.
    const [item] = itemList;
    this.cityName.htmlText = city?.cityName ?? '';
    this.cell.setDataByPropVo(item);
    this.itemName.htmlText = item?.colorName ?? '';
    // Hidden both for an id the manager does not know and for a city without a holder.
    this.holder.visible = city !== undefined && city.ownerId !== NOBODY;
    this.holderName.text = this.holder.visible ? (city?.ownerName ?? '') : '';
  }
}
