import { together } from '#core/lib/together';
import type { Cancellable } from '#ui/base/BaseContainer';
import { BagManager } from '../BagManager';

/**
 * Every change of the bag, the whole list of a login or a reconnect too. In a view:
 * `this.whileActive(hearBag(this.draw, this))`.
 */
export function hearBag(handler: () => void, owner: object): Cancellable {
  const bag = BagManager.getInstance();
  return together([
    bag.addEventListener(BagManager.BAG_INIT, handler, owner),
    bag.addEventListener(BagManager.BAG_UPDATE, handler, owner),
  ]);
}
