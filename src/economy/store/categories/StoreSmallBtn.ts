/*
 * Sub-category buttons are recycled through a module-wide pool: taken with `createItem`, filled
 * with `setData`, and given back with `cacheItem`.
 */
import { Pool } from '#core/lib/Pool';
import { eventType, GameTouch } from '#engine';
import { CategoryButton } from './CategoryButton';

const pool = new Pool(() => new StoreSmallBtn());

/** One sub-category of the category list. */
export class StoreSmallBtn extends CategoryButton {
  /** It bubbles; the data is the button. */
  static readonly SMALL_BUTTON_CLICK = eventType<StoreSmallBtn>('SMALL_BUTTON_CLICK');

  subType = 0;

  constructor() {
    super(120, 45, 20);
    this.addEventListener(GameTouch.TAP, () => this.dispatchEventWith(StoreSmallBtn.SMALL_BUTTON_CLICK, true, this));
  }

  static createItem(): StoreSmallBtn {
    return pool.take();
  }

  /**
   * Detached and cleared before release, so the next taker gets no parent, label or selection from
   * earlier use. `subType` keeps its old value until `setData`.
   */
  static cacheItem(button: StoreSmallBtn): void {
    button.removeFromParent();
    button.reset();
    pool.release(button);
  }

  setData(category: number, sub: number): void {
    this.subType = sub;
    this.label = `sub_${category}_${sub}`;
  }
}
