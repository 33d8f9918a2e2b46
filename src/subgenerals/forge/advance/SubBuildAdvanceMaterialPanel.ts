/*
 * Ties the shared chooser of copies to the advance manager of the sub-generals, and hands it
 * SUB_BUILD_ADVANCE_MATERIAL, the event that the advance page lists as `chosen`.
 */
import { EventName } from '#core/app/EventName';
import { CopyChooserPanelBase } from '#equipment/shared/CopyChooserPanelBase';
import { SubBuildAdvanceManager } from './SubBuildAdvanceManager';
import { SubBuildAdvanceMaterialItem } from './SubBuildAdvanceMaterialItem';

/** The chooser of copies in the sub-generals' forge. */
export class SubBuildAdvanceMaterialPanel extends CopyChooserPanelBase {
  constructor() {
    super(SubBuildAdvanceManager.getInstance(), EventName.SUB_BUILD_ADVANCE_MATERIAL);
  }

  protected override takeEntry(): SubBuildAdvanceMaterialItem {
    return SubBuildAdvanceMaterialItem.getItem();
  }
}
