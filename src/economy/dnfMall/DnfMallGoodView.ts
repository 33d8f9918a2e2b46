/*
 * Shows the manager's goods in a fixed area, without sliding in or scrolling.
 */
import { GoodsListBase } from '../GoodsListBase';
import { DnfMallGoodsItem } from './DnfMallGoodsItem';
import { DnfMallManager } from './DnfMallManager';
import type { DnfMallVo } from './DnfMallVo';

/** The goods of the underground shop. */
export class DnfMallGoodView extends GoodsListBase<DnfMallVo> {
  constructor() {
    const area = { x: 0, y: 0, width: 836, height: 346 };
    super(DnfMallManager.getInstance(), DnfMallGoodsItem, { area, slideFrom: null, scrolls: false });
  }

  /**
   * Read from the manager on each call, since every server answer replaces the array and a kept
   * reference would go stale.
   */
  protected listGoods(): readonly DnfMallVo[] {
    return DnfMallManager.getInstance().dnfMallList;
  }
}
