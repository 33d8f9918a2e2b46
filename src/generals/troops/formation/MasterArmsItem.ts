import { Image } from '#core/lib/Image';
import { MasterArmsGrid } from '../slots/MasterArmsGrid';

const CARD = { y: 0, width: 136, height: 128 };

/** A slot cell on a card, for the list of the formation panel. */
export class MasterArmsItem extends MasterArmsGrid {
  protected override configUI(): void {
    super.configUI();
    this.set(CARD);
    this.addChildAt(new Image('bgSkin_json.bg_10_png', [15, 15, 1, 1]).set(CARD), 0);
    this.outline.set(CARD);
    this.nameLabel.y = 100;
  }
}
