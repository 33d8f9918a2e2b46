import { type ModelFrameConfigVo, ModelManager } from '#battle/ModelManager';
import { UrlManager } from '#core/app/UrlManager';
import { GameTouch, type Rect, type Shape } from '#engine';
import { FigureBase, STAND } from '../../shared/FigureBase';

/** One soldier who stands and breathes; his feet are at its origin. */
export class TroopViewfigure extends FigureBase {
  protected override get sheetUrl(): string {
    return UrlManager.getClothURL(this.model, 'b');
  }

  protected override get standFrames(): ModelFrameConfigVo | undefined {
    return ModelManager.getInstance().getModelFrame(this.model, STAND);
  }

  /** As `changeModel`, but the same soldier goes on undisturbed. */
  changeFigure(model = 1, action = STAND): void {
    if (model !== this.model || action !== STAND) this.changeModel(model, action);
  }

  /** Only standing is played. */
  changeModel(model = 1, action = STAND): void {
    this.model = model;
    if (action === STAND) this.playStand();
  }

  /** Makes a shape of the caller's the place where the figure is tapped. */
  setInteractiveArea(shape: Shape, { x, y, width, height }: Rect): void {
    shape.rect(x, y, width, height, { fill: 0x000000, alpha: 0.001 });
    shape.touchable = true;
    this.onTap(shape, this.onAreaTap);
  }

  private onAreaTap(touch: GameTouch): void {
    this.dispatchEvent(new GameTouch(GameTouch.TAP, touch.stageX, touch.stageY));
  }
}
