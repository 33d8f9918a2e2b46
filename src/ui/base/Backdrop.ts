import { Shape } from '#engine';

/** Further than any stage is long, so that it need not follow its owner's moves or the stage's size. */
const REACH = 8192;

/** Darkens the whole stage behind a dialog, wherever that stands, and keeps touches from what lies below. */
export class Backdrop extends Shape {
  constructor(opacity = 0.5) {
    super();
    this.inLayout = false;
    this.rect(-REACH, -REACH, 2 * REACH, 2 * REACH, { fill: 0x000000, alpha: opacity });
  }
}
