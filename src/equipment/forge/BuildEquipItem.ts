import { ForgeSlotBase } from '../shared/forge/ForgeSlotBase';
import { BuildManager } from './BuildManager';

/** One slot in the column of the generals' forge. */
export class BuildEquipItem extends ForgeSlotBase {
  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }
}
