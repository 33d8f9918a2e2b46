import { singleton } from '#core/lib/singleton';
import { MallManager } from '../mall/MallManager';
import type { ShopBaseVo } from '../ShopBaseVo';
import { ShopManagerBase } from '../ShopManagerBase';
import { TowerMallManager } from '../tower/TowerMallManager';
import { ShopConst } from './ShopConst';

/** The page of the shop window, and the way to the price of an item. */
export class ShopManager extends ShopManagerBase {
  static getInstance(): ShopManager {
    return singleton(ShopManager);
  }

  /** The goods that sells an item on a page of the window. The stores' goods change, so they are never named. */
  getShopBaseVo(page: number, itemTid: number): ShopBaseVo | undefined {
    if (page === ShopConst.VIEW_PAGE_TOWER) return TowerMallManager.getInstance().getTowerMallVoByTid(itemTid);
    const mallPage = ShopConst.getMallTypeByType(page);
    return mallPage === undefined ? undefined : MallManager.getInstance().getMallVoByTid(itemTid, mallPage);
  }
}
