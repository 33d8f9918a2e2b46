import { GeneralListViewBase } from '../../window/GeneralListViewBase';
import { GodEquipManager } from '../GodEquipManager';
import { GodEquipListItem } from './GodEquipListItem';

/** The generals in the window of god equipment. */
export class GodEquipListView extends GeneralListViewBase {
  constructor() {
    super(GodEquipListItem, GodEquipManager.getInstance());
  }
}
