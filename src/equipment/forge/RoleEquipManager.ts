import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import type { M_EQUIP_UPDATE } from '#protocol';
import { WornEquipBase } from './WornEquipBase';

const KINDS: readonly ((item: PropsVo) => boolean)[] = [
  (item) => item.isGeneralEquip || item.isGodEquip || item.isGodCloth,
  (item) => item.isGeneralEquip,
  (item) => item.isGodEquip,
  (item) => item.isGodCloth,
];

/** All that the player's generals wear: equipment in the slots 1-4, a mount in 5, god equipment in 6-9, god armour in 15-19. */
export class RoleEquipManager extends WornEquipBase {
  static getInstance(): RoleEquipManager {
    return singleton(RoleEquipManager);
  }

  parseRoleEquipUpdateMsg({ generalId, updateList, delList }: M_EQUIP_UPDATE): void {
    this.update(generalId, updateList, delList);
  }

  /** Kind 1 is equipment, 2 god equipment, 3 god armour and 0 all three; the mount is in none. */
  getEquipByRoleId(generalId: number, kind = 1): PropsVo[] {
    return this.getAllOf(generalId).filter((item) => KINDS[kind]?.(item));
  }

  protected override createItem(): PropsVo {
    return new PropsVo();
  }
}
