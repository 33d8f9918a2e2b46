/*
 * Holds the latest exchanges and the shortcuts of one holiday, and carries the events between its
 * views and its controller. An info message replaces the whole list, tells the views and then sets
 * the dot of the hub's tab.
 */
import { eventType } from '#engine';
import type { M_NATIONAL_DAY_EXCHANGE_INFO } from '#protocol';
import type { HubFlagManagerBase } from '../../HubFlagManagerBase';
import { TimedActivityBaseManager } from '../../TimedActivityBaseManager';
import { NATIONAL_YUNYING_ACT_TYPE } from '../HolidayTabType';
import type { ExchangeRow } from './ExchangeRow';
import { NationalExchangeVo } from './NationalExchangeVo';
import { type NationalPreLinkVo, readPreLinks } from './NationalPreLinkVo';

/** The exchanges of a holiday. */
export class NationalExchangeBaseManager extends TimedActivityBaseManager {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** An exchange is wanted. */
  static readonly REQ_EXCHANGE = eventType<{ id: number }>('REQ_AWARD');
  static readonly OPEN_PRE_LINK_PANEL = eventType('OPEN_PRE_LINK_PANEL');

  declare readonly copy: ExchangeRow & { hub(): HubFlagManagerBase };
  private exchanges: readonly NationalExchangeVo[] = [];
  private preLinks: readonly NationalPreLinkVo[] = [];

  /**
   * Until the table is parsed, the list of shortcuts is empty.
   */
  parseConfig(table: unknown): void {
    this.preLinks = readPreLinks(table);
  }

  getPreLinkConfigList(): readonly NationalPreLinkVo[] {
    return this.preLinks;
  }

  /**
   * The list is replaced before the event goes out, because the listeners read it back through
   * `getExchangeList`. The exchanges are made anew each time, so one kept from an earlier message
   * has old counts.
   */
  updatePanelData({ infoList }: M_NATIONAL_DAY_EXCHANGE_INFO): void {
    this.exchanges = infoList.map((info) => new NationalExchangeVo(info));
    this.emit(NationalExchangeBaseManager.UPDATE_DATA);
    this.checkBubble();
  }

  /** In the server's order. */
  getExchangeList(): readonly NationalExchangeVo[] {
    return this.exchanges;
  }

  /**
   * Undefined for an id that the latest info lacks, and for any id before the first info.
   */
  getExchangeVo(id: number): NationalExchangeVo | undefined {
    return this.exchanges.find((exchange) => exchange.id === id);
  }

  /** Whether an exchange is possible. The hub's tab gets its dot. */
  checkBubble(): boolean {
    // One possible exchange is enough; an empty list gives false, which also clears the dot.
    const isPossible = this.exchanges.some((exchange) => exchange.checkIsCanExchange());
    this.copy.hub().setFlag(NATIONAL_YUNYING_ACT_TYPE.EXCHANGE, isPossible);
    return isPossible;
  }
}
