import { MallConst } from '#economy/mall/MallConst';
import { MallPageView } from '#economy/shared/MallPageView';
import { BiWuShopGoodsItem } from './BiWuShopGoodsItem';
import { BiWuShopManager } from './BiWuShopManager';

/** The common page of the contest's shop, whose goods are the mall's. */
export class BiWuShopGoodView extends MallPageView {
  constructor() {
    super(MallConst.VIEW_PAGE_BIWU, BiWuShopManager.getInstance(), BiWuShopGoodsItem);
  }
}
