import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { type BagChange, BagManager } from '../BagManager';
import type { BagTabType } from '../BagTabType';
import type { PropsVo } from '../PropsVo';
import { BagPropsGridItem } from './BagPropsGridItem';
import type { BagPropsVo } from './BagPropsVo';

const PER_ROW = 6;
const LEAST_CELLS = 4 * PER_ROW;

/** The cells of one tab of the bag: its items, packed in the order of their places, and some empty cells. */
export class BagGrid extends ZorScroller<BagPropsGridItem> {
  constructor() {
    super(BagPropsGridItem, 791, 565, 15, 13, 'rows', 10, 10);
  }

  /** Without `reset` the scroll position stays. */
  rebuild(page: BagTabType, reset: boolean): void {
    const items = itemsOf(page);
    const empty = Array.from({ length: emptyCellsAfter(items.length) }, () => ({}));
    const cells: BagPropsVo[] = [...items.map((gPropsVo) => ({ gPropsVo })), ...empty];
    if (reset) this.dataProvider = cells;
    else this.replaceAllDataProvider(cells);
  }

  /** Shows a change of the tab's items in the cells it concerns; a deletion leaves a gap until the next rebuild. */
  patch(page: BagTabType, { addList, plusList, updateList, delList }: BagChange): void {
    const cells = [...this.items];
    const cellOf = ({ pos }: PropsVo) => cells.findIndex(({ gPropsVo }) => gPropsVo?.pos === pos);
    const put = (index: number, gPropsVo?: PropsVo) => {
      if (index >= 0) cells[Math.min(index, cells.length)] = { gPropsVo };
    };
    for (const item of delList) put(cellOf(item));
    const packed = addList.length > 0 ? itemsOf(page) : [];
    for (const item of addList) put(packed.indexOf(item), item);
    for (const item of [...plusList, ...updateList]) put(cellOf(item), item);
    this.replaceAllDataProvider(cells);
  }
}

const maxCapacity = () =>
  SysParamManager.getInstance().getSysCount(SysParamConst.BAG_MAX_CAPACITY) ?? BagManager.getInstance().capacity;

function itemsOf(page: BagTabType): PropsVo[] {
  const lastPos = maxCapacity();
  return BagManager.getInstance()
    .getTabItems(page)
    .filter(({ pos }) => pos <= lastPos);
}

/** Enough to fill the last row and add one more. */
function emptyCellsAfter(itemCount: number): number {
  if (BagManager.getInstance().isFull) return 0;
  if (itemCount <= LEAST_CELLS) return LEAST_CELLS - itemCount;
  if (itemCount + PER_ROW > maxCapacity()) return maxCapacity() - itemCount;
  return PER_ROW + ((PER_ROW - (itemCount % PER_ROW)) % PER_ROW);
}
