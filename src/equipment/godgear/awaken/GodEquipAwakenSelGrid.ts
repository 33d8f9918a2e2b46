/*
 * Gives the shared candidate grid the equipment manager and two equipment texts: one names the
 * wearer of a worn piece, the other the number that is enough.
 */
import { ItemSelGridBase } from '../../sacrifice/ItemSelGridBase';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { word } from '../godGearTexts';

/** A piece of god equipment that may be sacrificed. */
export class GodEquipAwakenSelGrid extends ItemSelGridBase {
  protected get manager(): GodEquipAwakenManager {
    return GodEquipAwakenManager.getInstance();
  }

  protected getBoundText(): string {
    return word('equipmentIsWorn', this.wearerName);
  }

  protected getFullText(count: number): string {
    return word('enoughEquipment', count);
  }
}
