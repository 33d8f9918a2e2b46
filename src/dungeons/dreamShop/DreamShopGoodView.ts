import { MallConst } from '#economy/mall/MallConst';
import { MallPageView } from '#economy/shared/MallPageView';
import { DreamShopGoodsItem } from './DreamShopGoodsItem';
import { DreamShopManager } from './DreamShopManager';

/** The common page of the dream shop, whose goods are the mall's. */
export class DreamShopGoodView extends MallPageView {
  constructor() {
    super(MallConst.VIEW_PAGE_DREAM, DreamShopManager.getInstance(), DreamShopGoodsItem);
  }
}
