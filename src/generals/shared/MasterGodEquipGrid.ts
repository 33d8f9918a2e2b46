/*
 * Puts a lock that depends on stars over an equipment slot. `updateLock` passes the slot's index
 * and the general's star level to the `SlotLock`, and `isLock` answers from its visibility.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { PropsEquipSubType } from '#protocol';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterEquipGrid } from './MasterEquipGrid';
import { SlotLock } from './SlotLock';

const { GOD_EQUIP_GRID_1, GOD_EQUIP_GRID_2, GOD_EQUIP_GRID_3, GOD_EQUIP_GRID_4 } = SysParamConst;
const THRESHOLDS = [GOD_EQUIP_GRID_1, GOD_EQUIP_GRID_2, GOD_EQUIP_GRID_3, GOD_EQUIP_GRID_4];

/** A slot of god equipment, which the general's stars open. */
export class MasterGodEquipGrid extends MasterEquipGrid {
  static readonly POSITIONS = [6, 7, 8, 9];
  /** The system parameters that open those slots. */
  static readonly THRESHOLDS = THRESHOLDS;

  private lock: SlotLock;

  override get isLock(): boolean {
    return this.lock.visible;
  }

  updateLock({ tid, starLvl }: MasterVo): void {
    // Position 6 gives index 0 and 9 gives 3, so `POSITIONS` and `THRESHOLDS` must keep the same
    // order and length.
    const slotIndex = MasterGodEquipGrid.POSITIONS.indexOf(this.pos);
    this.lock.update(slotIndex, starLvl, MasterManager.getInstance().checkIsCanAwaken(tid));
  }

  protected override configUI(): void {
    super.configUI();
    this.equipType = PropsEquipSubType.GOD_WEAPON;
    // Needs `super.configUI()` first, so that the lock lies above the slot's own parts.
    this.lock = this.add(new SlotLock('small', THRESHOLDS, 'opensAtStars'));
  }
}
