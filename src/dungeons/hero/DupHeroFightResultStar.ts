import { Image } from '#core/lib/Image';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';

const DEGREES_PER_FRAME = 5;

/** A large star that turns about its centre, which is its origin. */
export class DupHeroFightResultStar extends BaseContainer {
  private star: Image;
  private turning: Cancellable | undefined;

  /** It turns until `stop`, or until it leaves the stage. */
  show(): void {
    this.stop();
    this.turning = this.startFrameTimer(1, () => {
      this.star.rotation += DEGREES_PER_FRAME;
    });
  }

  stop(): void {
    this.turning?.cancel();
  }

  protected override configUI(): void {
    this.star = this.add(new Image('iconSkin_json.icon_star_5_png'), { anchorOffsetX: 36, anchorOffsetY: 34.5 });
  }
}
