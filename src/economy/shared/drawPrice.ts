import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { MoneyLine } from '#ui/widgets/MoneyLine';

/** Writes a price, in full below a million: green when the player has that much, else red. */
export function drawPrice(line: MoneyLine, payType: number, price: number, heading = ''): void {
  const isAffordable = MoneyUtil.getMoneyCountByType(payType) >= price;
  line.setData(heading, payType, HtmlUtil.condition(MoneyUtil.formatMoney2(price), isAffordable));
}
