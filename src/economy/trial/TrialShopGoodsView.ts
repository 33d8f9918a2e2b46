/*
 * Configures the shared mall page view with the mall's trial page, the trial shop's own manager
 * and its cell class.
 */
import { MallConst } from '../mall/MallConst';
import { MallPageView } from '../shared/MallPageView';
import { TrialShopGoodsItem } from './TrialShopGoodsItem';
import { TrialShopManager } from './TrialShopManager';

/** The goods of the trial shop. */
export class TrialShopGoodsView extends MallPageView {
  constructor() {
    super(MallConst.VIEW_PAGE_TRIAL, TrialShopManager.getInstance(), TrialShopGoodsItem);
  }
}
