import { Shape, type Size } from '#engine';

/** Further than any stage is long. */
const REACH = 8192;

/** Black over the whole stage but for a hole around its origin. It takes the touches on the black only. */
export class HoleShade extends Shape {
  draw({ width, height }: Size, alpha: number): this {
    // Whole pixels, or seams show between the four parts.
    const x = Math.round(width / 2);
    const y = Math.round(height / 2);
    const style = { fill: 0x000000, alpha };
    return this.clear()
      .rect(-REACH, -REACH, 2 * REACH, REACH - y, style)
      .rect(-REACH, y, 2 * REACH, REACH - y, style)
      .rect(-REACH, -y, REACH - x, 2 * y, style)
      .rect(x, -y, REACH - x, 2 * y, style);
  }
}
