import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { MasterExchangeConst } from './MasterExchangeConst';

/** For each page of the exchange, whether a general can be had there now. */
export class MasterExchangeManager extends HubFlagManagerBase {
  static getInstance(): MasterExchangeManager {
    return singleton(MasterExchangeManager);
  }

  protected override isTabOpen(kind: number): boolean {
    return MasterExchangeConst.checkIsOpen(kind);
  }
}
