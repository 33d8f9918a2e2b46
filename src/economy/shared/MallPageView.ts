import { GoodsListBase } from '../GoodsListBase';
import { MallCellBase } from '../mall/MallCellBase';
import { MallManager } from '../mall/MallManager';
import type { MallVo } from '../mall/MallVo';

/** One page of the mall as a page of another shop's window. */
export class MallPageView extends GoodsListBase<MallVo> {
  /**
   * @param mallPage of `MallConst`.
   * @param opener that shop's manager.
   */
  constructor(
    private readonly mallPage: number,
    opener: { isTween: boolean },
    cellClass = MallCellBase,
  ) {
    super(MallManager.getInstance(), cellClass, { opener });
  }

  protected listGoods(): MallVo[] {
    return MallManager.getInstance().getMallListByType(this.mallPage);
  }
}
