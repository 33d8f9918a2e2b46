/*
 * Holds the equipment of the sub-generals, filed by wearer in the store that WornEquipBase
 * provides. Server pushes change it through parseRoleEquipUpdateMsg. The request events pass
 * through it only as a meeting point: views raise them here and SubMasterEquipController answers,
 * without any change to the store.
 */
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { WornEquipBase } from '#equipment/forge/WornEquipBase';
import { PropsVo } from '#items/PropsVo';
import type { M_SUB_GENERAL_EQUIP_UPDATE } from '#protocol';

/** All that the player's sub-generals wear, in the slots 11-14. */
export class SubRoleEquipManager extends WornEquipBase {
  // Views raise these three; all wearers named are sub-generals.
  static readonly REQ_LOAD_EQUIP = eventType<{ roleId: number; equipId: number }>('REQ_LOAD_EQUIP');
  static readonly REQ_UNLOAD_EQUIP = eventType<{ roleId: number; equipId: number }>('REQ_UNLOAD_EQUIP');
  /**
   * robGeneralId is the one who takes the item, robbedGeneralId the one who still wears it.
   */
  static readonly REQ_ROB_EQUIP = eventType<{ robGeneralId: number; robbedGeneralId: number; equipId: number }>(
    'REQ_ROB_EQUIP',
  );

  static getInstance(): SubRoleEquipManager {
    return singleton(SubRoleEquipManager);
  }

  parseRoleEquipUpdateMsg({ subGeneralId, updateList, delList }: M_SUB_GENERAL_EQUIP_UPDATE): void {
    this.update(subGeneralId, updateList, delList);
  }

  getEquipByRoleId(subGeneralId: number): PropsVo[] {
    return this.getAllOf(subGeneralId);
  }

  /**
   * Items made here are marked as not belonging to a general.
   */
  protected override createItem(): PropsVo {
    return Object.assign(new PropsVo(), { isMaster: false });
  }
}
