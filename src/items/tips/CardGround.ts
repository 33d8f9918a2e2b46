import { Image } from '#core/lib/Image';
import type { Box } from '#engine';

/** The size of the mount's and the sub-general's card. */
export const WIDE_CARD = { width: 843, height: 601 };
/** Where their sections scroll. */
export const WIDE_SCROLL_AREA = { x: 351, y: 30, height: 541 };

/** The framed ground of a card. */
export class CardGround extends Image {
  constructor() {
    super('bgSkin_json.bg_tips_png', [30, 30, 1, 1]);
  }

  /** A menu stands out of the right edge, at the foot. */
  placeMenu(menu: Box): void {
    menu.move(this.width - 5, this.height - menu.height - 10);
  }
}
