/*
 * Starts the controllers of four shops along with itself, and answers the open event by showing
 * the shop window. The event may name a page and a goods; the window is told both before it opens.
 * If the mall function is not yet open to the player, no window appears and the smelt guide is
 * finished instead.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { EquipMallController } from '../equipMall/EquipMallController';
import { MallController } from '../mall/MallController';
import { finishSmeltGuide } from '../smelt/smeltGuide';
import { StoreController } from '../store/StoreController';
import { TowerMallController } from '../tower/TowerMallController';
import { ShopConst } from './ShopConst';
import { ShopPanel } from './ShopPanel';

/** Opens the shop window, and starts the controllers of the shops. */
export class ShopController extends Controller {
  static getInstance(): ShopController {
    return singleton(ShopController);
  }

  override init(): void {
    super.init();
    for (const shop of [MallController, StoreController, TowerMallController, EquipMallController]) {
      shop.getInstance().init();
    }
  }

  protected override listNotification(): void {
    // The event may come without data, in which case both arguments are undefined.
    this.on(EventName.OPEN_SHOP_PANEL, ({ data }) => this.openPanel(data?.index, data?.tid));
  }

  private openPanel(page?: number, tid?: number): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_MALL, true)) {
      finishSmeltGuide();
      return;
    }
    const panel = singleton(ShopPanel);
    // With `||` a 0 counts as not given: page 0 becomes the gold page, and tid 0 becomes
    // undefined.
    panel.setPage(page || ShopConst.VIEW_PAGE_GOLD, tid || undefined);
    panel.open();
  }
}
