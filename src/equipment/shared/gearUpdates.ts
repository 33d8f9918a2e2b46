import { BagManager } from '#items/BagManager';
import type { Cancellable } from '#ui/base/BaseContainer';
import { WornEquipBase } from '../forge/WornEquipBase';

const together = (listeners: Cancellable[]): Cancellable => ({
  cancel() {
    for (const listener of listeners) listener.cancel();
  },
});

/** Every change of the bag, the whole list after a reconnect too: `this.whileActive(hearBag(this.draw, this))`. */
export function hearBag(handler: () => void, owner: object): Cancellable {
  const bag = BagManager.getInstance();
  return together([
    bag.addEventListener(BagManager.BAG_UPDATE, handler, owner),
    bag.addEventListener(BagManager.BAG_INIT, handler, owner),
  ]);
}

/** The same for a store of worn items, which is also refilled by whole records and by lists of one sub type. */
export function hearWorn(store: WornEquipBase, handler: () => void, owner: object): Cancellable {
  return together([
    store.addEventListener(WornEquipBase.EQUIP_UPDATE, handler, owner),
    store.addEventListener(WornEquipBase.EQUIP_LIST_INIT, handler, owner),
    store.addEventListener(WornEquipBase.TYPE_EQUIP_UPDATE, handler, owner),
  ]);
}
