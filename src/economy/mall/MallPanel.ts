import { PopTabView } from '#ui/base/PopTabView';
import { stretched } from '#ui/widgets/stretched';
import { SHOP_LAYOUT } from '../shared/shopLayout';
import { MallBuyView } from './MallBuyView';
import { MallGoldView } from './MallGoldView';
import { MallManager } from './MallManager';

/** The shop window's body for a page of the mall: the shelves, and the buy panel beside them. */
export class MallPanel extends PopTabView {
  /** The page that is shown already keeps its selection. */
  setPage(page: number): void {
    const manager = MallManager.getInstance();
    if (page === manager.type) return;
    manager.type = page;
    this.keepSelectionOnPage();
  }

  protected override configUI(): void {
    const { x, y } = SHOP_LAYOUT.bar;
    this.add(stretched('well'), { x, y, width: 571, height: 589 });
    this.add(new MallGoldView(), { x, y: y + 5 });
    this.add(new MallBuyView(), { x: x + 573, y });
  }

  protected override active(): void {
    this.listen(MallManager.getInstance(), MallManager.UPDATE_DATA, this.keepSelectionOnPage);
    this.keepSelectionOnPage();
  }

  /** Other shops leave their own goods selected. */
  private keepSelectionOnPage(): void {
    const manager = MallManager.getInstance();
    const goods = manager.selecteMallList;
    if (!goods.some(({ id }) => id === manager.selecteId)) manager.selecteId = goods[0]?.id ?? 0;
  }
}
