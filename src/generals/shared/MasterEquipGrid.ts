import { MasterSlotBase } from './MasterSlotBase';

/** The slot of a general's weapon, armour, jade or book. */
export class MasterEquipGrid extends MasterSlotBase {
  protected override configUI(): void {
    super.configUI();
    this.width = this.height = 84;
    // Clear of the strengthen level, which stands in the same corner.
    this.dotAt = { x: 66, y: -17 };
    this.addSign.set({ x: 21, y: 21, scale: 0.7 });
  }
}
