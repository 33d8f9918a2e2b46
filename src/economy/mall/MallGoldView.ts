/*
 * Lists row numbers instead of goods; each shelf finds its own goods in MallManager. A new
 * selection asks for a redraw, a new page for a refill.
 */
import { GoodsListBase } from '../GoodsListBase';
import { MallLinesItem } from './MallLinesItem';
import { MallManager } from './MallManager';

/** The shelves of the mall page that the shop window shows. */
export class MallGoldView extends GoodsListBase<number> {
  constructor() {
    const area = { x: 0, y: 0, width: 571, height: 580 };
    super(MallManager.getInstance(), MallLinesItem, { area, columns: 1, gap: 0, slideFrom: { x: 0, y: 590 } });
  }

  protected listGoods(): number[] {
    // Seven goods at three to a line need 3 lines, which gives [0, 1, 2].
    return [...Array(MallManager.getInstance().lines).keys()];
  }

  protected override active(): void {
    super.active();
    this.listen(MallManager.getInstance(), MallManager.SELECTE_CHANGE, this.redraw);
    this.listen(MallManager.getInstance(), MallManager.TYPE_CHANGE, this.refill);
  }
}
