import { Image } from '#core/lib/Image';
import { Box } from '#engine';

/** The one picture that stands for the award of every score tier, 98 x 98. */
export class TierAwardIcon extends Box {
  constructor(picture: string) {
    super();
    this.add(new Image('itemSkin_json.item_bg_color_5_jpg'), { x: 4, y: 4 });
    this.add(new Image(picture), { x: 4, y: 4 });
    this.add(new Image('itemSkin_json.item_box_color_5_png'));
  }
}
