import { GuideUtil } from '#guide/GuideUtil';
import { GoodsListBase } from '../GoodsListBase';
import { finishSmeltGuide, isSmeltGuideRunning } from '../smelt/smeltGuide';
import { StoreGoodsItem } from './StoreGoodsItem';
import { StoreManager } from './StoreManager';
import type { StoreVo } from './StoreVo';

/** What the smelting guide has the player buy, and where in the list. */
const GUIDED = { id: 8, index: 2 };

/** The goods of the store that the shop window shows. The smelting guide ends here. */
export class StoreGoodView extends GoodsListBase<StoreVo, StoreGoodsItem> {
  constructor() {
    super(StoreManager.getInstance(), StoreGoodsItem);
  }

  protected listGoods(): readonly StoreVo[] {
    const manager = StoreManager.getInstance();
    if (isSmeltGuideRunning()) manager.moveGoods(GUIDED.id, GUIDED.index);
    return manager.selecteStoreList;
  }

  protected override active(): void {
    super.active();
    this.listen(StoreManager.getInstance(), StoreManager.TYPE_CHANGE, this.refill);
    this.listen(StoreManager.getInstance(), StoreManager.UPDATE_REFRESH, this.slideIn);
  }

  protected override slidIn(): void {
    if (!isSmeltGuideRunning()) return;
    this.gList.stopAnimation();
    this.gList.scrollV = 0;
    const button = this.gList.getItemByIndex(GUIDED.index)?.buyButton;
    if (button?.visible) GuideUtil.pointAt(button);
    else finishSmeltGuide();
  }
}
