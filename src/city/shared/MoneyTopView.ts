import { FrameTimer } from '#core/lib/FrameTimer';
import { Pool } from '#core/lib/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MoneyManager } from '../MoneyManager';
import { MoneyItem } from './MoneyItem';

const GAP = 9;
const pool = new Pool(() => new MoneyItem());

/** The currencies of `MoneyManager` in a row: the first stands at the origin, the others follow to its left. */
export class MoneyTopView extends BaseContainer {
  private items: MoneyItem[];

  updateItemList(): void {
    for (const item of this.items) {
      item.removeFromParent();
      pool.release(item);
    }
    this.items = MoneyManager.getInstance().moneyTypes.map((type, index) => {
      const item = pool.take();
      item.setData(type);
      return this.add(item, { x: -index * (item.width + GAP) });
    });
  }

  protected override configUI(): void {
    this.items = [];
  }

  protected override active(): void {
    this.listen(MoneyManager.getInstance(), MoneyManager.MONEY_LIST_CHANGE, this.updateItemList);
    // A panel that opens with the row sets its currencies in the same frame.
    FrameTimer.add(1, 1, this, this.updateItemList);
  }

  protected override deActive(): void {
    FrameTimer.remove(this, this.updateItemList);
  }
}
