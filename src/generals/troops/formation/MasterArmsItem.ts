import { stretched } from '#ui/widgets/stretched';
import { MasterArmsGrid } from '../slots/MasterArmsGrid';

const CARD = { y: 0, width: 136, height: 128 };

/** A slot cell on a card, for the list of the formation panel. */
export class MasterArmsItem extends MasterArmsGrid {
  protected override configUI(): void {
    super.configUI();
    this.set(CARD);
    this.addChildAt(stretched('card').set(CARD), 0);
    this.outline.set(CARD);
    this.nameLabel.y = 100;
  }
}
