import { BagManager } from '#items/BagManager';
import { type StoreRefreshConfigSocketVo, StoreRefreshType } from '#protocol';
import { StoreConst } from './StoreConst';

/** On what terms one store may be refreshed. */
export class StoreBaseVo {
  readonly type: number;
  /** The refreshes left today, and the free ones. */
  maxCount: number;
  freeCount: number;
  /** The item that pays for a refresh, and how many of it. */
  readonly itemTid: number;
  readonly itemCount: number;
  readonly costGold: number;
  /** The server second to which the bar counts down. */
  readonly freeTime: number;

  constructor(record: StoreRefreshConfigSocketVo) {
    this.type = record.type.value;
    this.maxCount = record.todayLeft.value;
    this.freeCount = record.freeLeft.value;
    this.itemTid = record.refreshItem;
    this.itemCount = record.refreshItemNum.value;
    this.costGold = record.refreshCostGold.value;
    this.freeTime = record.endTime;
  }

  get itemsHeld(): number {
    return BagManager.getInstance().getPropsCountByTid(this.itemTid);
  }

  /** How the next refresh is paid. */
  get refreshType(): StoreRefreshType {
    if (this.freeCount > 0) return StoreRefreshType.FREE;
    const isByItem = this.itemsHeld >= this.itemCount || StoreConst.refreshesByItemOnly(this.type);
    return isByItem ? StoreRefreshType.ITEM : StoreRefreshType.GOLD;
  }
}
