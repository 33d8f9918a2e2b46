import { Box } from '#engine';
import { MoneyType } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';

/** A button under its price, which is green while the player can pay it. */
export class PricedButton extends Box {
  readonly button: SimpleButton;
  private readonly price = this.add(new MoneyLine(), { horizontalCenter: 0, visible: false });

  constructor(source: string, caption: string) {
    super();
    this.width = 130;
    this.button = this.add(new SimpleButton(source, caption), { y: 34 });
  }

  /** `tid` is an item, or a currency by its item id. */
  setPrice(tid: number, count: number): void {
    this.price.visible = true;
    this.price.setPrice(tid, count);
  }

  hidePrice(): void {
    this.price.visible = false;
  }

  setGold(count: number): void {
    this.setPrice(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), count);
  }
}
