import { ModelManager } from '#battle/ModelManager';
import { UrlManager } from '#core/app/UrlManager';
import { MovieClip } from '#core/lib/MovieClip';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { GameTouch, type Rect, type Shape } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const STAND = 'stand';

/** One soldier who stands and breathes; his feet are at its origin. */
export class TroopViewfigure extends BaseContainer {
  clip: MovieClip;
  /** 0 for none. */
  private model: number;
  private bodyUrl: string;

  /** As `changeModel`, but the same soldier goes on undisturbed. */
  changeFigure(model = 1, action = STAND): void {
    if (model !== this.model || action !== STAND) this.changeModel(model, action);
  }

  /** Only standing is played. */
  changeModel(model = 1, action = STAND): void {
    this.model = model;
    if (action === STAND) this.playStand();
  }

  playStand(): void {
    const url = UrlManager.getClothURL(this.model, 'b');
    if (!this.onStage || !this.model || url === this.bodyUrl) return;
    this.bodyUrl = url;
    // A sheet that is in answers at once.
    MovieClipDataManager.getInstance().loadMovieClipData(url);
  }

  reset(): void {
    this.model = 0;
  }

  /** Makes a shape of the caller's the place where the figure is tapped. */
  setInteractiveArea(shape: Shape, { x, y, width, height }: Rect): void {
    shape.rect(x, y, width, height, { fill: 0x000000, alpha: 0.001 });
    shape.touchable = true;
    this.onTap(shape, this.onAreaTap);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.model = 0;
    this.bodyUrl = '';
    this.clip = this.add(new MovieClip());
  }

  protected override active(): void {
    this.listen(MovieClipDataManager.getInstance(), MovieClipDataManager.MOVIECLIP_DATA_READY, ({ data }) => {
      if (data === this.bodyUrl) this.showBody();
    });
    this.playStand();
  }

  protected override deActive(): void {
    this.clip.dispose();
    this.bodyUrl = '';
  }

  private showBody(): void {
    const sheet = MovieClipDataManager.getInstance().getMovieClipData(this.bodyUrl);
    const frames = ModelManager.getInstance().getModelFrame(this.model, STAND);
    // Every other figure that asks for the sheet announces it again.
    if (!frames || sheet === this.clip.movieClipData) return;
    this.clip.movieClipData = sheet;
    this.clip.delay = frames.delay;
    this.clip.gotoAndPlay(frames.startFrame, true, frames.startFrame, frames.endFrame);
  }

  private onAreaTap(touch: GameTouch): void {
    this.dispatchEvent(new GameTouch(GameTouch.TAP, touch.stageX, touch.stageY));
  }
}
