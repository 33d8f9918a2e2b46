import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';

/** The picture behind a full-screen panel. It covers whatever size it is given without distortion. */
export class PanelGround extends Box {
  private readonly picture: Image;

  constructor(pictureNumber: number) {
    super();
    this.inLayout = false;
    // Its scenery stands on the lower edge, so it is the sky that is cut off.
    this.picture = this.add(new Image(UrlManager.getUIBottomBg(pictureNumber)), { horizontalCenter: 0, bottom: 0 });
  }

  protected override arrange(width: number, height: number): void {
    const { bitmap } = this.picture;
    if (bitmap) this.picture.scale = Math.max(width / bitmap.width, height / bitmap.height);
    super.arrange(width, height);
  }
}
