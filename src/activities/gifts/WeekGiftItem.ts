import { GiftRow } from '../shared/GiftRow';

/** The list cell of a gift in a window of its own. */
export class WeekGiftItem extends GiftRow {
  static override readonly WIDTH = 985;

  protected override configUI(): void {
    super.configUI();
    this.width = WeekGiftItem.WIDTH;
  }
}
