import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import type { M_PAY_DATA } from '#protocol';
import { PlatformType } from './RechargeConst';
import { RechargeVo } from './RechargeVo';

/** The pay catalogue and the order that is being placed. */
export class RechargeManager {
  /** The price of the order that is being placed, in hundredths. */
  curChargerMoney = 0;

  /** The cheapest first. */
  private items: readonly RechargeVo[] = [];
  private boughtIds = new Set<string>();

  static getInstance(): RechargeManager {
    return singleton(RechargeManager);
  }

  setRechargeData({ payCfg, payList }: M_PAY_DATA): void {
    this.items = payCfg.map((item) => new RechargeVo(item)).sort((a, b) => a.money - b.money);
    this.boughtIds = new Set(payList);
    GameDispatcher.getInstance().emit(EventName.UPDATE_RECHARGE_PANEL);
  }

  /** The items of a type, the cheapest first. A sub-type of 0 or "" counts as none. */
  getAllRechList(type: number, subType?: string | number, platform: number = PlatformType.Mobile): RechargeVo[] {
    if (platform !== PlatformType.Mobile) return [];
    return this.items.filter((item) => item.type === type && (!subType || item.subType === String(subType)));
  }

  /** Whether the player has ever bought this item. */
  checkIsRecharge(id: string): boolean {
    return this.boughtIds.has(id);
  }

  /** The pack that is sold for a gift or tier. */
  getRechargeVoByCondition(
    condition: string | number,
    type: number,
    subType?: string | number,
  ): RechargeVo | undefined {
    return this.getAllRechList(type, subType).find((item) => item.condition === String(condition));
  }
}
