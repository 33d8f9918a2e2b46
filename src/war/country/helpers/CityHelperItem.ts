/*
 * Adds to the common city cell the reasons why the city is listed and a button to the player's
 * armies there. The base class builds and fills the rest, so both overrides call it first.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { HelperCellBase } from './HelperCellBase';
import { helperWord, REASONS } from './helperTexts';

/** A city of the helper list, with the reasons why it is there. */
export class CityHelperItem extends HelperCellBase {
  private reasons: Label;

  protected get cellWidth(): number {
    // The same width as the list in CityHelperView, so a cell fills its row.
    return 860;
  }

  protected override configUI(): void {
    super.configUI();
    this.reasons = this.add(new Label(), { x: 310, y: 18, width: 250, size: 20, textColor: ColorUtil.ORANGE_NUM });
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', helperWord('myArmies')), { x: 572, y: 18 });
    button.set({ width: 130, height: 56, labelSize: 22 });
    this.onTap(button, () => {
      const bus = GameDispatcher.getInstance();
      // The request goes out before the window opens. The window first shows the stored armies and
      // then follows the answer.
      bus.emit(EventName.GET_COUNTRY_WAR_ARMY_INFO_DATA);
      bus.emit(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_LIST_VIEW, this.data);
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The reasons keep the order of `type`, which CityHelperVo sorts from the highest down.
    this.reasons.text = this.data.type.map((type) => (REASONS[type] ? helperWord(REASONS[type]) : '')).join('、');
  }
}
