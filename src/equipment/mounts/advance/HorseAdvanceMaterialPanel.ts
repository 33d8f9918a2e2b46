/*
 * Ties the shared copy chooser to the advance manager, the event that the advance page listens to
 * for redrawing its copies, and the entries that show one copy each.
 */
import { EventName } from '#core/app/EventName';
import { CopyChooserPanelBase } from '../../shared/CopyChooserPanelBase';
import { HorseAdvanceManager } from '../HorseAdvanceManager';
import { HorseAdvanceMaterialItem } from './HorseAdvanceMaterialItem';

/** The chooser of the copies for a mount's next step. */
export class HorseAdvanceMaterialPanel extends CopyChooserPanelBase {
  constructor() {
    super(HorseAdvanceManager.getInstance(), EventName.HORSE_ADVANCE_MATERIAL, 'horseSkin_json.okBtn_png');
  }

  protected override takeEntry(): HorseAdvanceMaterialItem {
    return HorseAdvanceMaterialItem.getItem();
  }
}
