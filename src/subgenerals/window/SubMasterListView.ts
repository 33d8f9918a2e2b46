import { GeneralListViewBase } from '#equipment/window/GeneralListViewBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterListItem } from './SubMasterListItem';

/** The player's generals; choosing one selects the sub-general he carries. */
export class SubMasterListView extends GeneralListViewBase {
  constructor() {
    super(SubMasterListItem, SubMasterManager.getInstance());
  }
}
