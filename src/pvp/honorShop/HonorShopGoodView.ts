import { MallConst } from '#economy/mall/MallConst';
import { MallPageView } from '#economy/shared/MallPageView';
import { HonorShopGoodsItem } from './HonorShopGoodsItem';
import { HonorShopManager } from './HonorShopManager';

/** The common page of the honour shop, whose goods are the mall's. */
export class HonorShopGoodView extends MallPageView {
  constructor() {
    super(MallConst.VIEW_PAGE_HONOR, HonorShopManager.getInstance(), HonorShopGoodsItem);
  }
}
