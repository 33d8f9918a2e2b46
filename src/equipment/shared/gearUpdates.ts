import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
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
    // What is asked while the stores are refilled is dropped, so the details must be asked for once more.
    hearReconnect(handler, owner),
  ]);
}

/** The return into the world, to the old session or a new one: from then on the server answers again. */
export function hearReconnect(handler: () => void, owner: object): Cancellable {
  const returns = [EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL];
  return together(returns.map((type) => GameDispatcher.getInstance().addEventListener(type, handler, owner)));
}
