/*
 * Lays the mall's goods out in three columns and slides them in again when a refresh succeeds. The
 * animation hangs on UPDATE_REFRESH and not on new data, because a purchase or a clearing can
 * bring data as well.
 */
import { GoodsListBase } from '../GoodsListBase';
import { EquipMallGoodsItem } from './EquipMallGoodsItem';
import { EquipMallManager } from './EquipMallManager';
import type { EquipMallVo } from './EquipMallVo';
import { guideToPurchase } from './equipMallGuide';

/** The goods of the equipment mall, which slide in anew after each refresh. */
export class EquipMallGoodView extends GoodsListBase<EquipMallVo, EquipMallGoodsItem> {
  constructor() {
    // Three cells of 207 with two gaps of 20 fill the width of 661 exactly, so a change to the
    // cell's size has to be matched here.
    super(EquipMallManager.getInstance(), EquipMallGoodsItem, {
      area: { x: 0, y: 0, width: 661, height: 318 },
      columns: 3,
      gap: 20,
      slideFrom: { x: 530, y: 0 },
      scrolls: false,
    });
  }

  protected listGoods(): readonly EquipMallVo[] {
    return EquipMallManager.getInstance().equipMallList;
  }

  protected override active(): void {
    super.active();
    this.listen(EquipMallManager.getInstance(), EquipMallManager.UPDATE_REFRESH, this.slideIn);
  }

  protected override slidIn(): void {
    guideToPurchase(this.gList.getItemByIndex(0));
  }
}
