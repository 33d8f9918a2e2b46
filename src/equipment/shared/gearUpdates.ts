import { together } from '#core/lib/together';
import type { Cancellable } from '#ui/base/BaseContainer';
import { WornEquipBase } from '../forge/WornEquipBase';

/** `hearBag` for a store of worn items, which is also refilled by whole records and by lists of one sub type. */
export function hearWorn(store: WornEquipBase, handler: () => void, owner: object): Cancellable {
  return together([
    store.addEventListener(WornEquipBase.EQUIP_UPDATE, handler, owner),
    store.addEventListener(WornEquipBase.EQUIP_LIST_INIT, handler, owner),
    store.addEventListener(WornEquipBase.TYPE_EQUIP_UPDATE, handler, owner),
  ]);
}
