import { SubMasterListView } from './SubMasterListView';
import { SubMasterPanelBase } from './SubMasterPanelBase';
import { SubMasterShowView } from './SubMasterShowView';

/** The sub-generals' window with a list of generals, each for the sub-general he carries. */
export class SubMasterPanel extends SubMasterPanelBase {
  constructor() {
    super('subMaster', new SubMasterListView(), new SubMasterShowView());
  }
}
