/*
 * Builds a tappable box whose picture and caption sit in an inner box, so that the pressed look
 * changes only this face and not the button's own size. A press sets the look at once, and the
 * three ways a touch can end share one release tween. The tap itself plays the sound and calls the
 * owner's callback.
 */
import { Box, ColorFilter, Ease, GameTouch, Picture, resources, stopTweens, TextBox, tween } from '#engine';

const LIT = ColorFilter.brightness(1.3);

/** A button that sinks and lights up under the finger, and sounds when it is tapped. */
export class Button extends Box {
  /**
   * Position and anchor are the same point near the middle of 150 x 61, so the face shrinks
   * towards its centre without shifting.
   */
  private readonly face = this.add(new Box(), { x: 75, y: 30, anchorOffsetX: 75, anchorOffsetY: 30 });

  constructor(picture: string, caption: string, soundKey: string, onTap: () => void) {
    super();
    const size = { width: 150, height: 61 };
    this.set<Button>({ ...size, touchChildren: false });
    this.face.add(new Picture(picture, [55, 0, 12, 0]), size);
    this.face.add(new TextBox(caption), {
      horizontalCenter: 0,
      verticalCenter: 0,
      size: 26,
      bold: true,
      textColor: 0xfff0cf,
      stroke: 2,
    });

    // Loading starts with the button; a tap that comes sooner plays once the clip has arrived.
    const sound = resources.load(soundKey, 'sound');
    this.addEventListener(GameTouch.BEGIN, this.press, this);
    for (const type of [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE]) {
      this.addEventListener(type, this.release, this);
    }
    this.addEventListener(GameTouch.TAP, () => {
      void sound.then((clip) => clip.play());
      onTap();
    });
  }

  private press(): void {
    // A release tween still running would scale the face back up under the finger.
    stopTweens(this.face);
    this.face.set({ scale: 0.93, filters: [LIT] });
  }

  private release(): void {
    tween(this.face).set({ filters: [] }).to({ scale: 1 }, 200, Ease.backOut);
  }
}
