/*
 * Shows the icon and amount of one currency beside a plus button that jumps to a source of it.
 * `setData` chooses the currency, and from then on the amount follows the events from `PriceUtil`
 * while the item is active.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const AMOUNT_X = 45;
const PLUS_WIDTH = 37;

/** How much the player has of one currency, and a plus button that leads to more. */
export class MoneyItem extends BaseContainer {
  private type: number;
  private background: Image;
  private icon: Image;
  private amount: Label;
  private plusButton: SimpleButton;

  constructor(width = 175) {
    super();
    this.setWidth(width);
  }

  /**
   * At the default width of 175 the amount gets 175 - 45 - 37 = 93, and the button starts at 138.
   */
  setWidth(width: number): void {
    this.width = this.background.width = width;
    this.amount.width = width - AMOUNT_X - PLUS_WIDTH;
    this.plusButton.x = width - PLUS_WIDTH;
  }

  setData(type: number): void {
    this.type = type;
    this.icon.source = MoneyUtil.getMoneyIconUrlByType(type);
    this.updateCount();
  }

  updateCount(): void {
    // Type 0 means that no currency is chosen yet, and the amount stays blank.
    this.amount.text = this.type ? MoneyUtil.formatMoney2(MoneyUtil.getMoneyCountByType(this.type)) : '';
  }

  protected override configUI(): void {
    // `configUI` runs within `super()`, so an initial value on the field itself would come only
    // after it.
    this.type = 0;
    this.background = this.add(new Image('bgSkin_json.bg_money_png', [10, 10, 1, 1]));
    this.icon = this.add(new Image(), { x: -8, y: -3 });
    this.amount = this.add(new Label(), { x: AMOUNT_X, y: 10, size: 25, textColor: 0xdcdcdc });
    this.plusButton = this.add(new SimpleButton('btnSkin_json.btn_add_png'));
    this.onTap(this.plusButton, this.openSource);
  }

  protected override active(): void {
    for (const listener of PriceUtil.hearAmounts(this.updateCount, this)) this.whileActive(listener);
    // The amount may have changed while the item was inactive and heard no events.
    this.updateCount();
  }

  private openSource(): void {
    const code = MoneyUtil.getUicodeByType(this.type);
    // Without a positive code there is nowhere to lead, and the tap does nothing.
    if (code > 0) OpenLinkUtil.open(code);
  }
}
