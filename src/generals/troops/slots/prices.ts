// The tables price a level in a currency or in an item, both by item id.

import { PropsVo } from '#items/PropsVo';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import type { StepItemVo } from '../../data/tables';
import { troopWord, word } from '../troopTexts';

/** Whether the player can pay; if not, it tells what is missing. */
export function judgePrice({ tid, count }: StepItemVo): boolean {
  if (MoneyUtil.getMoneyCountByTid(tid) >= 0) return MoneyUtil.judgeNeedMoneyCountByTid(tid, count, true);
  const missing = count - PriceUtil.amountOf(tid);
  if (missing > 0) Message.show(troopWord('lacksItem', new PropsVo(tid).colorName, missing));
  return missing <= 0;
}

/** The whole price in one marked-up line. */
export function priceLine(price: readonly StepItemVo[]): string {
  const part = ({ tid, count }: StepItemVo) =>
    new PropsVo(tid).colorName + HtmlUtil.condition(`x${count}`, PriceUtil.amountOf(tid) >= count);
  return word('costCaption') + price.map(part).join('　');
}
