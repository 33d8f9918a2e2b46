import { singleton } from '#core/lib/singleton';
import { ShopManagerBase } from '../ShopManagerBase';

/** The state of the trial shop's window. Its goods are the mall's. */
export class TrialShopManager extends ShopManagerBase {
  static getInstance(): TrialShopManager {
    return singleton(TrialShopManager);
  }
}
