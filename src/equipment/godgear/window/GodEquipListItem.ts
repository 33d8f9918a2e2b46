import { GeneralListItemBase } from '../../window/GeneralListItemBase';
import { GodEquipManager } from '../GodEquipManager';

/** A general in the window of god equipment; his dot is that of the window's slot. */
export class GodEquipListItem extends GeneralListItemBase {
  protected hasDot(): boolean {
    const manager = GodEquipManager.getInstance();
    return manager.checkGodEquipFlag(manager.store.getEquipByPos(this.data.id, manager.pos));
  }
}
