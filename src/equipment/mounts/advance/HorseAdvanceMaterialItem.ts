import { CopyChooserItemBase } from '../../shared/CopyChooserItemBase';
import { HorseAdvanceManager } from '../HorseAdvanceManager';

/** A copy of the mount in the chooser. */
export class HorseAdvanceMaterialItem extends CopyChooserItemBase {
  protected override get manager(): HorseAdvanceManager {
    return HorseAdvanceManager.getInstance();
  }

  protected override get showsUseLevel(): boolean {
    return false;
  }
}
