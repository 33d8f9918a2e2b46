/*
 * Binds the shared copy chooser to the advance manager and its entry class. The event passed to
 * the base is the one the advance page lists as `chosen`.
 */
import { EventName } from '#core/app/EventName';
import { CopyChooserPanelBase } from '../../shared/CopyChooserPanelBase';
import { BuildAdvanceManager } from './BuildAdvanceManager';
import { BuildAdvanceMaterialItem } from './BuildAdvanceMaterialItem';

/** The chooser of copies in the generals' forge. */
export class BuildAdvanceMaterialPanel extends CopyChooserPanelBase {
  constructor() {
    super(BuildAdvanceManager.getInstance(), EventName.BUILD_ADVANCE_MATERIAL);
  }

  protected override takeEntry(): BuildAdvanceMaterialItem {
    return BuildAdvanceMaterialItem.getItem();
  }
}
