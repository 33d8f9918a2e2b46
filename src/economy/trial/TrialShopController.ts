/*
 * Answers the open event by showing the single `TrialShopPanel` instance on the requested page.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { TrialShopConst } from './TrialShopConst';
import { TrialShopPanel } from './TrialShopPanel';

/** Opens the trial shop. */
export class TrialShopController extends Controller {
  static getInstance(): TrialShopController {
    return singleton(TrialShopController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_TRIAL_SHOP_PANEL, ({ data }) => {
      // `||` also turns an index of 0 into the common page, which `??` would let through.
      singleton(TrialShopPanel).showPanel(data?.index || TrialShopConst.VIEW_INDEX_COMMON);
    });
  }
}
