import { CopyChooserItemBase } from '#equipment/shared/CopyChooserItemBase';
import { SubBuildAdvanceManager } from './SubBuildAdvanceManager';

/** One copy in the chooser of the sub-generals' forge. */
export class SubBuildAdvanceMaterialItem extends CopyChooserItemBase {
  protected override get manager(): SubBuildAdvanceManager {
    return SubBuildAdvanceManager.getInstance();
  }
}
