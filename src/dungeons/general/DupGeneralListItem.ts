/*
 * Lays out one row of templates as cards on a shelf, reusing the cards when the row changes.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PooledRow } from '../stageParts/PooledRow';
import { DupGeneralItem } from './DupGeneralItem';

/** A shelf with the cards of up to four generals. */
export class DupGeneralListItem extends BaseItemRenderer<readonly number[]> {
  static readonly HEIGHT = 285;
  static readonly FIRST_X = 70;
  /**
   * From one card's left edge to the next: the fourth starts at 70 + 3 × 250 = 820 and, being 188
   * wide, ends at 1008, within the shelf's 1060.
   */
  static readonly CARD_STEP = 250;

  private cards: PooledRow<DupGeneralItem>;

  protected override configUI(): void {
    const { HEIGHT, FIRST_X, CARD_STEP } = DupGeneralListItem;
    this.set({ width: 1060, height: HEIGHT });
    this.add(new Image('dupSkin_json.tai_png'), { y: 236 });
    this.cards = this.add(new PooledRow(() => new DupGeneralItem(), { x: CARD_STEP }), { x: FIRST_X });
  }

  protected override dataChanged(): void {
    this.cards.fill(this.data, (card, data) => card.set({ data }));
  }
}
