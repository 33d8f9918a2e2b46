import { PropsEquipSubType } from '#protocol';
import { RoleEquipManager } from '../../forge/RoleEquipManager';
import { GeneralListItemBase } from '../../window/GeneralListItemBase';
import { HorseManager } from '../HorseManager';

/** A general in the mount window, with the dot of his mount. */
export class HorseListItem extends GeneralListItemBase {
  protected override hasDot(): boolean {
    const mount = RoleEquipManager.getInstance().getEquipByPos(this.data.id, PropsEquipSubType.HORSE);
    return HorseManager.getInstance().checkEquipFlag(mount);
  }
}
