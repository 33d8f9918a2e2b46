import { Image } from '#core/lib/Image';
import { Row } from '#engine';
import { BaseContainer } from '../base/BaseContainer';
import { HtmlUtil } from '../util/HtmlUtil';
import { MoneyUtil } from '../util/MoneyUtil';
import { PriceUtil } from '../util/PriceUtil';
import { Label } from './Label';

/** In sizes of the text. */
const ICON_SIDE = 1.5;
const HEADING_COLOR = 0x8799b4;

/** A muted heading, the icon of a currency or item, and an amount, in one row: a price, a yield or a balance. */
export class MoneyLine extends BaseContainer {
  private readonly heading: Label;
  private readonly icon: Image;
  private readonly amount: Label;
  private price: { tid: number; count: number } | undefined;

  constructor(size = 22) {
    super();
    const side = Math.floor(size * ICON_SIDE);
    const row = this.add(new Row({ gap: 4, align: 'center' }));
    this.heading = row.add(new Label(), { size, textColor: HEADING_COLOR });
    this.icon = row.add(new Image(), { width: side, height: side });
    this.amount = row.add(new Label(), { size });
  }

  /** Any amount of a money type. Both texts are marked up. */
  setData(heading: string, moneyType: number, amount: string): void {
    this.price = undefined;
    this.show(heading, MoneyUtil.getMoneyIconUrlByType(moneyType));
    this.amount.htmlText = amount;
  }

  /** A price in a currency or an item, by item id. It keeps itself green while the player can pay it, else red. */
  setPrice(tid: number, count: number, heading = ''): void {
    this.price = { tid, count };
    this.show(heading, PriceUtil.iconOf(tid));
    this.drawPrice();
  }

  protected override active(): void {
    for (const listener of PriceUtil.hearAmounts(this.drawPrice, this)) this.whileActive(listener);
    this.drawPrice();
  }

  private show(heading: string, icon: string): void {
    this.heading.set({ htmlText: heading, inLayout: heading !== '' });
    this.icon.set({ source: icon, inLayout: icon !== '' });
  }

  private drawPrice(): void {
    if (!this.price) return;
    const { tid, count } = this.price;
    this.amount.htmlText = HtmlUtil.condition(MoneyUtil.formatMoney(count), PriceUtil.amountOf(tid) >= count);
  }
}
