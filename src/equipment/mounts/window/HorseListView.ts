import { GeneralListViewBase } from '../../window/GeneralListViewBase';
import { HorseManager } from '../HorseManager';
import { HorseListItem } from './HorseListItem';

/** The generals at the left of the mount window. */
export class HorseListView extends GeneralListViewBase {
  constructor() {
    super(HorseListItem, HorseManager.getInstance());
  }
}
