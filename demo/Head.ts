import { Box, Picture } from '#engine';
import type { General } from './generals';

/** A portrait of 98 x 98 in the frame of its quality. */
export class Head extends Box {
  private readonly portrait = this.add(new Picture(), { x: 4, y: 4, width: 90, height: 90 });
  private readonly frame = this.add(new Picture(), { width: 98, height: 98 });

  show({ head, quality }: General): void {
    this.portrait.source = head;
    this.frame.source = `itemSkin_json.item_box_color_${quality}_png`;
  }
}
