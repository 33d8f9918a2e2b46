import { CopyChooserItemBase } from '../../shared/CopyChooserItemBase';
import { BuildAdvanceManager } from './BuildAdvanceManager';

/** One copy in the chooser of the generals' forge. */
export class BuildAdvanceMaterialItem extends CopyChooserItemBase {
  protected override get manager(): BuildAdvanceManager {
    return BuildAdvanceManager.getInstance();
  }
}
