import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { eventType } from '#engine';

/** The base of a shop's manager: the page that its window shows, and red-dot flags. */
export class ShopManagerBase extends FlagManagerBase {
  /** The goods have come, or a purchase was counted. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly TYPE_CHANGE = eventType('TYPE_CHANGE');

  /** Set when the window opens. A list that has this manager as its `opener` clears it and slides its goods in. */
  isTween = false;
  private shownPage = 0;

  /** The page shown; 0 before the first. */
  get type(): number {
    return this.shownPage;
  }

  set type(page: number) {
    if (page === this.shownPage) return;
    this.shownPage = page;
    this.emit(ShopManagerBase.TYPE_CHANGE);
  }
}
