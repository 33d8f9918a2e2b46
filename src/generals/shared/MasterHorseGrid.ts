/*
 * Sets up a general's mount slot: HORSE is both the slot's number and its sub type, and the 112
 * pixel size needs its own dot and sign positions.
 */
import { PropsEquipSubType } from '#protocol';
import { MasterSlotBase } from './MasterSlotBase';

/** The slot of a general's mount. */
export class MasterHorseGrid extends MasterSlotBase {
  constructor() {
    super(PropsEquipSubType.HORSE);
    // The setter loads a picture into slotBg, so configUI must have run by now.
    this.equipType = PropsEquipSubType.HORSE;
  }

  protected override configUI(): void {
    super.configUI();
    this.width = this.height = 112;
    this.dotAt = { x: 94, y: -17 };
    this.cell.setScaleType(0);
    this.addSign.move(28, 28);
  }
}
