import { Box, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { UrlManager } from '../app/UrlManager';
import { Image } from '../lib/Image';
import { loaderPicture } from './LoginConst';

/** The picture reaches this far around the design size. */
const WIDTH = 1560;
const HEIGHT = 960;
const LOGO = { x: 560, y: 278 };

export const FULL_STAGE = { percentWidth: 100, percentHeight: 100 };

/** A box of the design size in the middle of the stage, for the parts that go with the picture. */
export const DESIGN_AREA = {
  width: Stage.DESIGN_WIDTH,
  height: Stage.DESIGN_HEIGHT,
  horizontalCenter: 0,
  verticalCenter: 0,
  touchEnabled: false,
};

/** The picture with the game's name behind the loader's views. It fills any stage and takes its touches. */
export class LoginBg extends BaseContainer {
  private scene: Box;

  protected override configUI(): void {
    this.set(FULL_STAGE);
    this.scene = this.add(new Box(), { anchorOffsetX: WIDTH / 2, anchorOffsetY: HEIGHT / 2 });
    this.scene.add(new Image(UrlManager.getLoginBg()), { width: WIDTH, height: HEIGHT });
    this.scene.add(new Image(loaderPicture('logo')), LOGO);
  }

  protected override active(): void {
    this.cover();
    this.listen(stage, Stage.RESIZE, this.cover);
  }

  private cover(): void {
    const { width, height } = stage;
    this.scene.set({ x: width / 2, y: height / 2, scale: Math.max(1, width / WIDTH, height / HEIGHT) });
  }
}
