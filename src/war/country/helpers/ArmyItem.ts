/*
 * Draws one army in the list of a single city, as a card with the head of its first general and
 * its state below. It names no city, since the window around it does.
 */
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { PlayerArmyVo } from '../CountryWarManager';
import { armyState } from './helperTexts';

const [WIDTH, HEIGHT] = [145, 168];

/** One of the player's armies in a city: the face of its leader, and whether it stands on the field. */
export class ArmyItem extends BaseItemRenderer<PlayerArmyVo> {
  private head: MasterHeadGrid;
  private state: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    // The card is 5 smaller than the item each way, which leaves a gap to its neighbours; the
    // label has the card's width, so that its text is centred on it.
    this.add(stretched('card'), { width: WIDTH - 5, height: HEIGHT - 5 });
    this.head = this.add(new MasterHeadGrid(), { x: 14, y: 10, touchable: false });
    this.state = this.add(new Label(), { y: 130, width: WIDTH - 5, size: 20, textAlign: 'center' });
  }

  protected override dataChanged(): void {
    this.head.show(this.data.generalList[0], HeadMode.KIND, false);
    this.state.htmlText = armyState(this.data.armyCell.value);
  }
}
