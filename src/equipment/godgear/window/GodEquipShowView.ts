/*
 * Shows god equipment by way of the shared show view and adds only the lock, whose thresholds are
 * compared with the general's stars.
 */
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterGodEquipGrid } from '#generals/shared/MasterGodEquipGrid';
import { SlotLock } from '#generals/shared/SlotLock';
import { PropsEquipSubType } from '#protocol';
import { GodEquipManager } from '../GodEquipManager';
import { GodGearShowViewBase } from './GodGearShowViewBase';

/** Shows the selected slot of god equipment, which the general's stars open. */
export class GodEquipShowView extends GodGearShowViewBase {
  constructor() {
    const lock = new SlotLock('large', MasterGodEquipGrid.THRESHOLDS, 'opensAtStars', true);
    super(GodEquipManager.getInstance(), PropsEquipSubType.GOD_WEAPON, 'godEquip_json', lock);
  }

  /**
   * The index counts from 0 within the kind. The last argument tells the lock whether this general
   * can awaken.
   */
  protected drawLock(slotIndex: number, { tid, starLvl }: MasterVo): void {
    this.lock.update(slotIndex, starLvl, MasterManager.getInstance().checkIsCanAwaken(tid));
  }
}
