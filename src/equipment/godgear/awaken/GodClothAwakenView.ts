/*
 * Fits the shared awakening page to armour: its manager, help text, pictures and sacrifice slots.
 */
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import type { Word } from '../godGearTexts';
import { type AwakenNotice, GodAwakenViewBase } from './GodAwakenViewBase';
import { GodClothAwakenShowGrid } from './GodClothAwakenShowGrid';

/** The awakening page of god armour. */
export class GodClothAwakenView extends GodAwakenViewBase {
  protected get manager(): GodClothAwakenManager {
    return GodClothAwakenManager.getInstance();
  }

  protected get helpText(): Word {
    return 'armourHelp';
  }

  /**
   * The piece is not needed, for armour has one picture for each notice, such as
   * `godCloth_json.awakenMax_png`.
   */
  protected pictureOf(notice: AwakenNotice): string {
    return `godCloth_json.${notice}_png`;
  }

  protected getSlotGrid(): GodClothAwakenShowGrid {
    return GodClothAwakenShowGrid.getGrid();
  }

  /** The piece itself may lie in the bag. */
  protected onBagUpdate(): void {
    // A full redraw, since the change may concern the selected piece.
    this.updateData();
  }
}
