/*
 * Shows one row of the mall on a fixed set of cards, which are created once and refilled from the
 * manager's visible goods whenever the row is set.
 */
import { Image } from '#core/lib/Image';
import { SlidingCellBase } from '../SlidingCellBase';
import { MallGoodsItem } from './MallGoodsItem';
import { MallManager } from './MallManager';

const SIZE = { width: 571, height: 241 };
const STEP = 182;

/** One shelf of the mall; its data is the number of the row. */
export class MallLinesItem extends SlidingCellBase<number> {
  private cells: MallGoodsItem[];

  protected override configUI(): void {
    super.configUI();
    this.set(SIZE);
    this.gContent.add(new Image('mallSkin_json.lineBg_png'), { x: 6, y: 211, width: 559 });
    this.cells = Array.from({ length: MallManager.GOODS_PER_LINE }, (_, place) =>
      this.gContent.add(new MallGoodsItem(), { x: 15 + place * STEP, y: 6 }),
    );
  }

  protected override dataChanged(): void {
    const goods = MallManager.getInstance().selecteMallList;
    // Row 2 with 3 cards takes the goods at 6, 7 and 8. Past the end of the list the index gives
    // undefined, which hides the card.
    for (const [place, cell] of this.cells.entries()) cell.setData(goods[this.data * this.cells.length + place]);
  }
}
