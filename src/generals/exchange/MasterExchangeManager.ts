import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { MasterExchangeConst } from './MasterExchangeConst';

/** For each page of the exchange, whether a general can be had there now. */
export class MasterExchangeManager extends HubFlagManagerBase {
  /** A page has got its first data. */
  static readonly CHECK_ICON_SHOW = eventType('CHECK_ICON_SHOW');

  static getInstance(): MasterExchangeManager {
    return singleton(MasterExchangeManager);
  }

  protected override isTabOpen(kind: number): boolean {
    return MasterExchangeConst.checkIsOpen(kind);
  }
}
