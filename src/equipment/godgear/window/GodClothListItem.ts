import { GeneralListItemBase } from '../../window/GeneralListItemBase';
import { GodClothManager } from '../GodClothManager';

/** A general in the window of god armour; his dot is that of the window's slot. */
export class GodClothListItem extends GeneralListItemBase {
  protected hasDot(): boolean {
    const manager = GodClothManager.getInstance();
    return manager.checkGodClothFlag(manager.store.getEquipByPos(this.data.id, manager.pos));
  }
}
