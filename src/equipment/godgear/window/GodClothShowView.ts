import { MasterTuPoManager } from '#generals/data/growth/MasterTuPoManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterGodClothGrid } from '#generals/shared/MasterGodClothGrid';
import { SlotLock } from '#generals/shared/SlotLock';
import { PropsEquipSubType } from '#protocol';
import { GodClothManager } from '../GodClothManager';
import { GodGearShowViewBase } from './GodGearShowViewBase';

/** Shows the selected piece of god armour, or its slot, which the general's break-through level opens. */
export class GodClothShowView extends GodGearShowViewBase {
  /** False beside the list of pieces, where there is no slot to lock or to fill. */
  isMasterList: boolean;

  constructor() {
    const lock = new SlotLock('large', MasterGodClothGrid.THRESHOLDS, 'opensAtBreakThrough', true);
    super(GodClothManager.getInstance(), PropsEquipSubType.GOD_CLOTH, 'godCloth_json', lock);
    this.isMasterList = true;
  }

  protected override get general(): MasterVo | undefined {
    return this.isMasterList ? super.general : undefined;
  }

  protected drawLock(slotIndex: number, { tid, tuPoLv }: MasterVo): void {
    this.lock.update(slotIndex, tuPoLv, MasterTuPoManager.getInstance().checkIsCanTuPo(tid));
  }
}
