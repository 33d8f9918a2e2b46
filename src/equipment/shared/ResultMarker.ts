import { Image } from '#core/lib/Image';
import { stopTweens, type Tween } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';

const BURST_EFFECT = 10013;
const RISE = 165;
/** How a picture fades in, stays and fades out, in milliseconds. */
type Showing = readonly [fadeIn: number, hold: number, fadeOut: number];

/** Shows how a piece of work came out, centred on its own position. A new result replaces the one on show. */
export class ResultMarker extends BaseContainer {
  picture: Image;

  /** A burst of light, and a picture that rises from it. */
  showSuccess(source: string): void {
    this.burst();
    this.begin(source, 1)
      .wait(600)
      .to({ y: -RISE }, 300)
      .wait(1100)
      .to({ alpha: 0 }, 300)
      .call(() => this.clear());
  }

  /** A picture that stays in its place. */
  showStill(source: string, [fadeIn, hold, fadeOut]: Showing): void {
    this.begin(source, fadeIn > 0 ? 0 : 1)
      .to({ alpha: 1 }, fadeIn)
      .wait(hold)
      .to({ alpha: 0 }, fadeOut)
      .call(() => this.clear());
  }

  burst(): void {
    this.startEffect(Effect.createEffect(BURST_EFFECT).set({ needPlay: true }), 0, 0, this, 0);
  }

  protected override configUI(): void {
    this.set({ touchable: false, inLayout: false });
    this.picture = new Image().set({ centered: true });
  }

  protected override deActive(): void {
    this.clear();
  }

  private begin(source: string, alpha: number): Tween<Image> {
    stopTweens(this.picture);
    return this.startTween(this.add(this.picture, { source, alpha, y: 0 }));
  }

  private clear(): void {
    this.picture.removeFromParent();
  }
}
