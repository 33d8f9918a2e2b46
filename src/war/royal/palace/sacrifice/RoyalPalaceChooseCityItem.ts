/*
 * A card that adds its city to the sacrifice or takes it out again. The choice is held in
 * RoyalPalaceManager.sacrificeList, not in the card: a press changes the list, and
 * SACRIFICE_CHANGE makes the cards redraw their tick and label.
 */
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { SpecialtyCardBase } from '../../../country/specialties/SpecialtyCardBase';
import { RoyalPalaceManager } from '../../RoyalPalaceManager';
import { palaceWord, word } from '../palaceTexts';

const MOST_CITIES = 3;

const manager = () => RoyalPalaceManager.getInstance();

/** A city that the king can sacrifice. */
export class RoyalPalaceChooseCityItem extends SpecialtyCardBase {
  private tick: Image;

  protected override configUI(): void {
    super.configUI();
    this.tick = this.add(new Image('royalPalaceSkin_json.chosen_png'), { x: 142, y: 34, touchable: false });
  }

  protected override active(): void {
    this.listen(manager(), RoyalPalaceManager.SACRIFICE_CHANGE, this.showChoice);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // A card can be given another city without any change of the choice, so the tick is read anew
    // here too.
    this.showChoice();
  }

  protected onButton(): void {
    const { sacrificeList } = manager();
    const { cityId } = this.data;
    // Assigns a new array instead of changing the old one in place, so that the manager learns of
    // it. From [3, 8] a press on city 8 leaves [3]; with three others chosen, the press only
    // brings a notice.
    if (this.isChosen) manager().sacrificeList = sacrificeList.filter((id) => id !== cityId);
    else if (sacrificeList.length >= MOST_CITIES) Message.show(word('threeCities'));
    else manager().sacrificeList = [...sacrificeList, cityId];
  }

  private get isChosen(): boolean {
    return manager().sacrificeList.includes(this.data.cityId);
  }

  private showChoice(): void {
    this.tick.visible = this.isChosen;
    this.button.label = this.isChosen ? word('cancel') : palaceWord('choose');
  }
}
