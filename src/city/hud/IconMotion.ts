import { type Box, type Point, stopTweens, tween } from '#engine';

const SLIDE_MS = 400;
const FADE_MS = 300;

/** The motions of a row of icons: one joins or leaves, and the others make room or close the gap. */
export class IconMotion {
  private readonly waiting = new WeakSet<Box>();

  moveTo(icon: Box, { x, y }: Point, isTween: boolean): void {
    stopTweens(icon);
    if (isTween && (icon.x !== x || icon.y !== y)) tween(icon).to({ x, y }, SLIDE_MS);
    else icon.move(x, y);
  }

  /** Hides a new icon until the others have made room or, with `isFly`, until `land`. */
  enter(icon: Box, isFly: boolean): void {
    icon.alpha = 0;
    if (isFly) this.waiting.add(icon);
    else this.fadeIn(icon, SLIDE_MS);
  }

  /** The picture that flew to this icon has arrived. */
  land(icon: Box): void {
    if (this.waiting.delete(icon)) this.fadeIn(icon, 0);
  }

  private fadeIn(icon: Box, waitMs: number): void {
    // A target of its own, or the next slide of the icon would cancel the fade and leave it unseen.
    const fader = {
      get alpha() {
        return icon.alpha;
      },
      set alpha(value) {
        icon.alpha = value;
      },
    };
    tween(fader).wait(waitMs).to({ alpha: 1 }, FADE_MS);
  }
}
