/*
 * Adds to the shared card a button label and a jump to the card's city on the map.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { languageTexts } from '#ui/util/languageTexts';
import { SpecialtyCardBase } from './SpecialtyCardBase';

const word = languageTexts({ goThere: 100391 });

/** A city with its specialty and its holder, and the way to it. */
export class CountryWarSpecialtyItem extends SpecialtyCardBase {
  protected override configUI(): void {
    super.configUI();
    this.button.label = word('goThere');
  }

  protected onButton(): void {
    // Closing comes first, so that whatever the focus event opens is not closed along with the
    // list.
    PopPanelManager.getInstance().closeAll();
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK, this.data.cityId);
  }
}
