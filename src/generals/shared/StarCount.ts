/*
 * Draws a star picture with a figure over it, which is laid out afresh whenever a count is set.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ImageFront } from '#ui/widgets/ImageFront';

const GLYPH_WIDTH = 20;

/** A star with a number on it. */
export class StarCount extends Box {
  readonly number = new ImageFront();

  constructor(
    source = 'iconSkin_json.icon_star_3_png',
    private readonly side = 40,
  ) {
    super();
    this.add(new Image(source));
    this.add(this.number, { y: side / 2 - 10 });
  }

  set count(value: number) {
    this.number.setText(value, 'front_while', -5);
    // Reckons 20 per character: with a side of 40, one digit starts at x 10 and two start at 0.
    this.number.x = (this.side - GLYPH_WIDTH * String(value).length) / 2;
  }
}
