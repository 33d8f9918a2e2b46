/*
 * Ties the shared success panel to the equipment manager, whose table supplies the effects, and to
 * its own title picture.
 */
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { GodAwakenSucPanelBase } from './GodAwakenSucPanelBase';

/** Celebrates the awakening of god equipment. */
export class GodEquipAwakenSucPanel extends GodAwakenSucPanelBase {
  protected get manager(): GodEquipAwakenManager {
    return GodEquipAwakenManager.getInstance();
  }

  protected override get titleRes(): string {
    return 'suc_awaken';
  }
}
