/*
 * Draws one place of the sacrifice, either as a city with its specialty or as an empty card with a
 * button. It holds no choice itself: RoyalPalaceSacrificePanel tells it through show what to draw.
 * The children come from configUI, so show must not run before that.
 */
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarManager } from '../../../country/CountryWarManager';

const [WIDTH, HEIGHT] = [200, 250];

/** One of the three places for a city of the sacrifice. */
export class RoyalPalaceSacrificeItem extends BaseContainer {
  private offering: Box;
  private cityName: Label;
  private cell: PropsGrid;
  private itemName: Label;
  private chooseButton: SimpleButton;

  /** No city leaves the place empty. */
  show(cityId: number | undefined): void {
    // Tests for undefined and not for any falsy value, so a city id of 0 would still count as a
    // city.
    const isEmpty = cityId === undefined;
    this.offering.visible = !isEmpty;
    this.chooseButton.visible = isEmpty;
    // The old name and item stay in the hidden box; they are overwritten before it is shown again
    // with a city.
    if (isEmpty) return;
    const war = CountryWarManager.getInstance();
    // Only the first specialty of a city is shown. With none, item is undefined: the cell is
    // hidden and the item's name emptied, so nothing remains of the city before.
    const item = war.getSpecialtyDataByCityId(cityId).at(0);
    this.cityName.htmlText = war.getCityVo(cityId)?.cityName ?? '';
    this.cell.visible = item !== undefined;
    if (item) this.cell.setDataByPropVo(item);
    this.itemName.htmlText = item?.colorName ?? '';
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    this.offering = this.add(new Box(), { width: WIDTH, height: HEIGHT });
    const line = { width: WIDTH, textAlign: 'center' } as const;
    this.cityName = this.offering.add(new Label(), { ...line, y: 22, size: 24, textColor: ColorUtil.GREEN_NUM });
    this.cell = this.offering.add(new PropsGrid(), { y: 70, horizontalCenter: 0 });
    this.itemName = this.offering.add(new Label(), { ...line, y: 198, size: 20 });
    const middle = { horizontalCenter: 0, verticalCenter: 0 };
    // No tap is handled here, because the panel listens on the whole place; a filled place can be
    // tapped as well.
    this.chooseButton = this.add(new SimpleButton('royalPalaceSkin_json.choose_png'), middle);
  }
}
