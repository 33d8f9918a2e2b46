/*
 * Adapts the shared selection cell to fly-ups: it takes its choices from `HorseFlyUpManager` and
 * supplies the texts for a worn mount and for a requirement already filled.
 */
import { ItemSelGridBase } from '../../sacrifice/ItemSelGridBase';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { word } from '../horseTexts';

/** A mount that could be given up for a fly-up. */
export class HorseFlyUpSelGrid extends ItemSelGridBase {
  protected override get manager(): HorseFlyUpManager {
    return HorseFlyUpManager.getInstance();
  }

  protected override getBoundText(): string {
    return word('wornBy', this.wearerName);
  }

  protected override getFullText(count: number): string {
    return word('enoughChosen', count);
  }
}
