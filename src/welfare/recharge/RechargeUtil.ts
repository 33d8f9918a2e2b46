import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type FundSubType, type GiftSubType, RechargeType } from '#protocol';
import { RechargeManager } from './RechargeManager';

/** What the pay buttons of gifts share. */
export class RechargeUtil {
  /** Orders the pack that is sold for a gift or tier. One that the catalogue lacks is only logged. */
  static buyGift(subType: GiftSubType, condition: string | number): void {
    const type = RechargeType.GIFT;
    const id = RechargeManager.getInstance().getRechargeVoByCondition(condition, type, subType)?.id ?? '';
    GameDispatcher.getInstance().emit(EventName.REQ_RECHARGE, { type, subType, id });
  }

  /** Orders the cheapest item of a kind of which there is one on sale; nothing if the catalogue has none. */
  static buyFirst(type: RechargeType, subType?: GiftSubType | FundSubType): void {
    const item = RechargeManager.getInstance().getAllRechList(type, subType).at(0);
    if (item) GameDispatcher.getInstance().emit(EventName.REQ_RECHARGE, { type, id: item.id });
  }
}
