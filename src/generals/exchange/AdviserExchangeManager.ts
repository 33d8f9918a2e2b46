/*
 * Holds the advisers' offers and the counts the server reports, and derives from both whether
 * something can be had now. The table fills `configList`; each server list replaces the counts,
 * marks the page open and announces the change. The offers look their counts up here, and
 * `checkBubble` passes the result on to `MasterExchangeManager` as this page's flag.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { GeneralExchangeSocketVo } from '#protocol';
import { AdviserExchangeConfigVo, ExchangeState } from './AdviserExchangeConfigVo';
import { EXCHANGETYPE } from './MasterExchangeConst';
import { MasterExchangeManager } from './MasterExchangeManager';

/** How often one general has been exchanged for. */
export interface AdviserExchangeVo {
  readonly tid: number;
  readonly times: number;
}

/** The offers of the advisers' page, and how often the player has taken each. */
export class AdviserExchangeManager {
  /** By ascending template. */
  configList: readonly AdviserExchangeConfigVo[] = [];
  private hadList: readonly AdviserExchangeVo[] = [];
  private gIsOpen = false;

  static getInstance(): AdviserExchangeManager {
    return singleton(AdviserExchangeManager);
  }

  parseConfigData(table: unknown): void {
    this.configList = [...mapTable(table, (tid, row) => new AdviserExchangeConfigVo(tid, row)).values()];
  }

  /** From the server's first word on. */
  isOpen(): boolean {
    return this.gIsOpen;
  }

  getHadTimesByTid(tid: number): number {
    // A general absent from the server's list counts as taken zero times, so before the first list
    // every offer has its full limit left.
    return this.hadList.find((had) => had.tid === tid)?.times ?? 0;
  }

  getLimitTimesByTid(tid: number): number {
    return this.configList.find((offer) => offer.tid === tid)?.limitTimes ?? 0;
  }

  updatePanelDataHandler(list: readonly GeneralExchangeSocketVo[]): void {
    // Read before the flag is set, so that the icon check goes out once, for the first list only.
    // Both events follow the new state, so listeners already find the page open and the counts
    // replaced.
    const isFirst = !this.gIsOpen;
    this.gIsOpen = true;
    this.hadList = list.map(({ tid, times }) => ({ tid, times: times.value }));
    if (isFirst) MasterExchangeManager.getInstance().emit(MasterExchangeManager.CHECK_ICON_SHOW);
    GameDispatcher.getInstance().emit(EventName.UPDATE_ADVISER_EXCHANGE);
  }

  checkBubble(): void {
    // One ready offer is enough; an empty `configList` gives false.
    const canExchange = this.configList.some((offer) => offer.isCanExchange === ExchangeState.READY);
    MasterExchangeManager.getInstance().setFlag(EXCHANGETYPE.ADVISER, canExchange);
  }
}
