import { MasterGearSlots } from '../../panel/info/MasterGearSlots';
import { MasterGodClothGrid } from '../../shared/MasterGodClothGrid';
import type { MasterSlotBase } from '../../shared/MasterSlotBase';

/** Clockwise from the top, around the middle of the tab. */
const PLACES = [
  { x: 534, y: 66 },
  { x: 696, y: 212 },
  { x: 646, y: 426 },
  { x: 422, y: 426 },
  { x: 372, y: 212 },
];

/** A general's five slots of god armour. */
export class GodClothSlots extends MasterGearSlots {
  protected override addSlots(): MasterSlotBase[] {
    return MasterGodClothGrid.POSITIONS.map((pos, index) => this.add(new MasterGodClothGrid(pos), PLACES[index]));
  }
}
