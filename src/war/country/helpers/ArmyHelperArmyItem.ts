/*
 * Draws one card in a row of the army helper: the head of the army's first general, the name of
 * its city and its state. The children are built once in configUI, and dataChanged fills them
 * again from the army that the card is given.
 */
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarManager, type PlayerArmyVo } from '../CountryWarManager';
import { armyState, GREEN } from './helperTexts';

const word = languageTexts({ city: 100369, state: 100370 });

const [WIDTH, HEIGHT] = [206, 179];

/** One of the player's armies, with its city. */
export class ArmyHelperArmyItem extends BaseItemRenderer<PlayerArmyVo> {
  private head: MasterHeadGrid;
  private city: Label;
  private state: Label;

  protected override configUI(): void {
    // Both labels are as wide as the card, 200 of the item's 206, so their centred text sits in
    // the middle of the card and not of the item.
    const line = { width: WIDTH - 6, size: 20, textAlign: 'center' } as const;
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH - 6, height: HEIGHT });
    this.head = this.add(new MasterHeadGrid(), { x: 44, y: 8, touchable: false });
    this.city = this.add(new Label(), { ...line, y: 124 });
    this.state = this.add(new Label(), { ...line, y: 150 });
  }

  protected override dataChanged(): void {
    const { cityId, generalList, armyCell } = this.data;
    // An army holds only the id of its city. If the city is not known, the name stays empty and
    // the line shows just its caption.
    const name = CountryWarManager.getInstance().getCityVo(cityId)?.cityName ?? '';
    this.head.show(generalList[0], HeadMode.KIND, false);
    this.city.htmlText = word('city') + HtmlUtil.color(name, GREEN);
    this.state.htmlText = word('state') + armyState(armyCell.value);
  }
}
