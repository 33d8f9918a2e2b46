/*
 * Ties the shared success panel to the armour manager, whose table supplies the effects, and to
 * its own title picture.
 */
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodAwakenSucPanelBase } from './GodAwakenSucPanelBase';

/** Celebrates the awakening of god armour. */
export class GodClothAwakenSucPanel extends GodAwakenSucPanelBase {
  protected get manager(): GodClothAwakenManager {
    return GodClothAwakenManager.getInstance();
  }

  protected override get titleRes(): string {
    return 'suc_jingLian';
  }
}
