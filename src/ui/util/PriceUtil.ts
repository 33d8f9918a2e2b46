import { UrlManager } from '#core/app/UrlManager';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import type { Cancellable } from '../base/BaseContainer';
import { MoneyUtil } from './MoneyUtil';

/** For prices that the tables give by item id, which may name a currency as well as an item of the bag. */
export class PriceUtil {
  /** What the player has of it. */
  static amountOf(tid: number): number {
    const money = MoneyUtil.getMoneyCountByTid(tid);
    return money >= 0 ? money : BagManager.getInstance().getPropsCountByTid(tid);
  }

  static iconOf(tid: number): string {
    return MoneyUtil.getMoneyIconUrlByTid(tid) || UrlManager.getPropIconUrl(new PropsVo(tid).icon);
  }

  /** Hears whenever the player may afford more or less than before. */
  static hearAmounts(handler: () => void, owner: object): Cancellable[] {
    return [
      RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_MONEY, handler, owner),
      hearBag(handler, owner),
    ];
  }
}
