import { Image } from '#core/lib/Image';
import { stretched } from '#ui/widgets/stretched';
import { GiftRow } from '../../shared/GiftRow';

const FRAME_X = 160;

/** The list cell of a gift, whose awards lie in a frame as those of the tiers do. */
export class RankedGiftRow extends GiftRow {
  protected override configUI(): void {
    super.configUI();
    const frame = stretched('field');
    this.addChildAt(frame.set({ left: FRAME_X, right: 204, y: 10, height: 114 }), 1);
    this.addChildAt(new Image('activeSkin_json.active_8_png').set({ x: FRAME_X + 4, y: 19 }), 2);
    this.strip.left = FRAME_X + 40;
  }
}
