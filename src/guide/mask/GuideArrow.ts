import { Image } from '#core/lib/Image';
import { Ease } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const WIDTH = 72;
const HEIGHT = 88;
const BOB = 18;
const BOB_MS = 380;

/** The tutorial's bobbing arrow. Unturned it points down, with its tip at its origin. */
export class GuideArrow extends BaseContainer {
  private figure: Image;

  protected override configUI(): void {
    this.touchable = false;
    this.figure = this.add(new Image('guideSkin_json.guide_arrow_png'), { x: -WIDTH / 2 });
  }

  protected override active(): void {
    this.figure.y = -HEIGHT;
    this.startTween(this.figure, { loop: true })
      .to({ y: -HEIGHT - BOB }, BOB_MS, Ease.quadOut)
      .to({ y: -HEIGHT }, BOB_MS, Ease.quadIn);
  }
}
