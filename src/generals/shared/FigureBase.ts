/*
 * Loads the sheet of one model and loops its standing frames. `playStand` notes the wanted address
 * in `bodyUrl` and asks the shared manager for it; the ready event, matched against `bodyUrl`,
 * leads to `showBody`, which hands the sheet to the clip. A changed `model` therefore shows only
 * once `playStand` has run again.
 */
import type { ModelFrameConfigVo } from '#battle/ModelManager';
import { MovieClip } from '#core/lib/MovieClip';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { BaseContainer } from '#ui/base/BaseContainer';

export const STAND = 'stand';

/** One model that stands and breathes; its feet are at the origin. */
export abstract class FigureBase extends BaseContainer {
  clip: MovieClip;
  /** 0 for none. */
  protected model: number;
  private bodyUrl: string;

  protected abstract get sheetUrl(): string;

  protected abstract get standFrames(): ModelFrameConfigVo | undefined;

  playStand(): void {
    const url = this.sheetUrl;
    if (!this.onStage || !this.model || url === this.bodyUrl) return;
    this.bodyUrl = url;
    // A sheet that is in answers at once.
    MovieClipDataManager.getInstance().loadMovieClipData(url);
  }

  reset(): void {
    this.model = 0;
  }

  protected override configUI(): void {
    this.touchable = false;
    this.model = 0;
    this.bodyUrl = '';
    this.clip = this.add(new MovieClip());
  }

  protected override active(): void {
    // Listening has to start before `playStand` asks, or the answer for a sheet that is already
    // loaded would be missed.
    this.listen(MovieClipDataManager.getInstance(), MovieClipDataManager.MOVIECLIP_DATA_READY, ({ data }) => {
      if (data === this.bodyUrl) this.showBody();
    });
    this.playStand();
  }

  protected override deActive(): void {
    this.clip.dispose();
    // Emptied so that the next `active` asks again; an equal address would make `playStand` return
    // early.
    this.bodyUrl = '';
  }

  private showBody(): void {
    const sheet = MovieClipDataManager.getInstance().getMovieClipData(this.bodyUrl);
    const frames = this.standFrames;
    // Every other figure that asks for the sheet announces it again.
    if (!frames || sheet === this.clip.movieClipData) return;
    this.clip.movieClipData = sheet;
    this.clip.delay = frames.delay;
    this.clip.gotoAndPlay(frames.startFrame, true, frames.startFrame, frames.endFrame);
  }
}
