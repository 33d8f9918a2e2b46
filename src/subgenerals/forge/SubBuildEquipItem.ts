import { ForgeSlotBase } from '#equipment/shared/forge/ForgeSlotBase';
import { SubBuildManager } from './SubBuildManager';

/** One slot in the column of the sub-generals' forge. */
export class SubBuildEquipItem extends ForgeSlotBase {
  protected override get forge(): SubBuildManager {
    return SubBuildManager.getInstance();
  }
}
