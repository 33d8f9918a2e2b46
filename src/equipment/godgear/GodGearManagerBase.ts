import { eventType } from '#engine';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { GearSelectionBase } from '../shared/GearSelectionBase';

/** The piece of god gear that a window works on. A general has several slots of one kind, so the slot is named too. */
export abstract class GodGearManagerBase extends GearSelectionBase {
  static override readonly SELECTE_CHANGE = eventType('SELECTE_CHANGE');

  override readonly changeEvent = GodGearManagerBase.SELECTE_CHANGE;
  /** 0 while pieces are chosen themselves, not by their wearer. */
  pos = 0;

  get store(): RoleEquipManager {
    return RoleEquipManager.getInstance();
  }

  protected override get followedSlot(): number {
    return this.pos;
  }

  /** Selects a general's slot, and so what he wears there. */
  selectSlot({ generalId, pos }: { generalId: number; pos: number }): void {
    this.pos = pos;
    this.roleSelId = generalId;
    this.updateSelecteId();
  }
}
