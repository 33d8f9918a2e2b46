import { SubMasterListView2 } from './SubMasterListView2';
import { SubMasterPanelBase } from './SubMasterPanelBase';
import { SubMasterShowView2 } from './SubMasterShowView2';

/** The sub-generals' window with a list of all of them, free or attached. */
export class SubMasterPanel2 extends SubMasterPanelBase {
  constructor() {
    super('subMaster', new SubMasterListView2(), new SubMasterShowView2());
  }
}
