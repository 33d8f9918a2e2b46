import { RoleManager } from '#core/role/RoleManager';
import type { ShopDataSocketVo } from '#protocol';
import { Message } from '#ui/base/Message';
import { ShopBaseVo } from '../ShopBaseVo';
import { word } from './mallTexts';

/** One goods of the mall, with a limit for the day and one for the week. */
export class MallVo extends ShopBaseVo {
  /** A `MallConst` page. */
  type = 0;
  /** Purchases allowed; 0 or less for no limit. */
  dayCount = 0;
  weekCount = 0;
  dayBuy = 0;
  weekBuy = 0;
  /** It is listed from the player level `minLv` and hidden from `maxLv` on. */
  minLv = 0;
  maxLv = 0;
  /** The figure on the discount badge; 0 for none. */
  cp = 0;
  /** These three are the server's to enforce. */
  vipLimit = 0;
  startTime = 0;
  overTime = 0;

  get canDayBuy(): number {
    return ShopBaseVo.remainder(this.dayCount, this.dayBuy);
  }

  get canWeekBuy(): number {
    return ShopBaseVo.remainder(this.weekCount, this.weekBuy);
  }

  override get canBuyCount(): number {
    const limits = [this.canDayBuy, this.canWeekBuy].filter((left) => left !== ShopBaseVo.NO_LIMIT);
    return limits.length > 0 ? Math.min(...limits) : ShopBaseVo.NO_LIMIT;
  }

  /** The player level that its item needs. */
  get useLvl(): number {
    return this.item?.useLvl ?? 0;
  }

  parseMsgData(record: ShopDataSocketVo): this {
    this.id = record.id;
    this.type = record.type.value;
    this.payType = record.payType.value;
    this.itemTid = record.itemTid;
    this.itemCount = record.itemNum.value;
    this.opPrice = record.price;
    this.state = record.labelType.value;
    this.dayCount = record.dayCount.value;
    this.weekCount = record.weekCount.value;
    this.minLv = record.playerLv.value;
    this.maxLv = record.hideLvl.value;
    this.vipLimit = record.vipLimit.value;
    this.cpPrice = record.cpPrice;
    this.cp = record.cp.value;
    this.startTime = record.startTime;
    this.overTime = record.overTime;
    this.sort = record.sort.value;
    this.dayBuy = record.dayBuy.value;
    this.weekBuy = record.weekBuy.value;
    return this;
  }

  override isOpen(showMsg = false): boolean {
    const isOpen = RoleManager.getInstance().roleInfo.playerLvl >= this.useLvl;
    if (!isOpen && showMsg) Message.show(word('opensAtLevel', this.useLvl));
    return isOpen;
  }
}
