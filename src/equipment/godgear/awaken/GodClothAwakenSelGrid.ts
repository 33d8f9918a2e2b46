/*
 * Gives the shared candidate grid the armour manager and two armour texts: one names the wearer of
 * a worn piece, the other the number that is enough.
 */
import { ItemSelGridBase } from '../../sacrifice/ItemSelGridBase';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { word } from '../godGearTexts';

/** A piece of god armour that may be sacrificed. */
export class GodClothAwakenSelGrid extends ItemSelGridBase {
  protected get manager(): GodClothAwakenManager {
    return GodClothAwakenManager.getInstance();
  }

  protected getBoundText(): string {
    return word('armourIsWorn', this.wearerName);
  }

  protected getFullText(count: number): string {
    return word('enoughArmour', count);
  }
}
