import { Box, Scroller } from '#engine';
import type { BaseContainer } from '#ui/base/BaseContainer';
import { PriceUtil } from '#ui/util/PriceUtil';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { StepItemVo } from '../data/tables';

const STEP = 110;
const CELL_SIDE = 84;
/** Room for a red dot. */
const TOP = 10;

/** The cells of a price, centred as a whole; more than fit can be scrolled. */
export class CostRow extends Scroller {
  private cells: BaseContainer[] = [];

  constructor(width: number) {
    super();
    this.set<Scroller>({ width, height: 120, scrollPolicyV: 'off' });
    this.addEventListener(Box.REMOVED_FROM_STAGE, () => this.show([]));
  }

  /** The items as held against needed, then pooled cells of the caller's, which the row disposes of. */
  show(
    items: readonly StepItemVo[],
    heldOf = ({ tid }: StepItemVo) => PriceUtil.amountOf(tid),
    more: BaseContainer[] = [],
  ): void {
    for (const cell of this.cells) cell.dispose();
    this.cells = [...items.map((item) => itemCell(item, heldOf(item))), ...more];
    const left = (Math.max(this.width - this.cells.length * STEP, 0) + STEP - CELL_SIDE) / 2;
    for (const [index, cell] of this.cells.entries()) this.content.add(cell, { x: left + index * STEP, y: TOP });
    this.scrollH = Math.min(this.scrollH, this.maxScrollH);
  }
}

function itemCell({ tid, count }: StepItemVo, held: number): PropsNameGrid {
  const cell = PropsNameGrid.getPropsNameGrid();
  cell.setScaleType(1);
  cell.showNameLabel();
  cell.setData(tid);
  cell.setCount(count, true, held);
  return cell;
}
