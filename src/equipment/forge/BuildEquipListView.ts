/*
 * Ties the shared forge column to BuildManager and fills it with BuildEquipItem slots, which read
 * the same manager, so column and slots follow one selection.
 */
import { ForgeColumnBase } from '../shared/forge/ForgeColumnBase';
import { BuildEquipItem } from './BuildEquipItem';
import { BuildManager } from './BuildManager';

/** The column of the generals' forge. */
export class BuildEquipListView extends ForgeColumnBase {
  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  protected override createCell(index: number): BuildEquipItem {
    return new BuildEquipItem(index);
  }
}
