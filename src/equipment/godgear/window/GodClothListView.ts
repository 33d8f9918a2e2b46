/*
 * Lists generals for the window of god armour, with the selection kept in GodClothManager, but
 * takes the generals of a type from the awakening manager in place of the base list's own records.
 */
import type { MasterVo } from '#generals/data/MasterVo';
import { GeneralListViewBase } from '../../window/GeneralListViewBase';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodClothManager } from '../GodClothManager';
import { GodClothListItem } from './GodClothListItem';

/** The generals in the window of god armour. */
export class GodClothListView extends GeneralListViewBase {
  constructor() {
    super(GodClothListItem, GodClothManager.getInstance());
  }

  protected override getRecords(type: number): MasterVo[] {
    return GodClothAwakenManager.getInstance().getMasterListByType(type);
  }
}
