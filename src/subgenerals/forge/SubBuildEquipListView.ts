/*
 * Fits the shared forge column to the sub-generals by giving it their manager and their kind of
 * cell; the rest is inherited.
 */
import { ForgeColumnBase } from '#equipment/shared/forge/ForgeColumnBase';
import { SubBuildEquipItem } from './SubBuildEquipItem';
import { SubBuildManager } from './SubBuildManager';

/** The column of the sub-generals' forge. */
export class SubBuildEquipListView extends ForgeColumnBase {
  protected override get forge(): SubBuildManager {
    return SubBuildManager.getInstance();
  }

  protected override createCell(index: number): SubBuildEquipItem {
    return new SubBuildEquipItem(index);
  }
}
