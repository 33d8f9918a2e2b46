import { UrlManager } from '#core/app/UrlManager';
import { MovieClip } from '#core/lib/MovieClip';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { DiceDir } from './DiceDir';

const FRAME_MS = 88;
const FRAMES_PER_DIR = 6;
const EIGHTH = 45;
const FACINGS = Object.values(DiceDir).sort((a, b) => a - b);

/** A figure that walks over a board or a map, seen from above and the front; its feet are at the origin. */
export class DiceMovieClip extends BaseContainer {
  static readonly STAND = 'stand';
  static readonly MOVE = 'move';

  /** The model; 0 for none. */
  private gCloth: number;
  private gDir: DiceDir;
  /** It chooses no frames: the figure always treads. */
  private gActionKey: string;
  /** The clip sheet that is shown or awaited. */
  private gBodyURL: string;
  private body: MovieClip;

  get dir(): DiceDir {
    return this.gDir;
  }

  set dir(value: DiceDir) {
    if (value === this.gDir) return;
    this.gDir = value;
    this.loadBody();
  }

  /** As `changeModel`, but the same figure goes on undisturbed. */
  changeFigure(cloth = 1, action: string = DiceMovieClip.STAND): void {
    if (cloth !== this.gCloth || action !== this.gActionKey) this.changeModel(cloth, action);
  }

  changeModel(cloth = 1, action: string = DiceMovieClip.STAND): void {
    this.gCloth = cloth;
    this.playBodyAction(action);
  }

  playBodyAction(action: string): void {
    this.gActionKey = action;
    this.loadBody();
  }

  /** Faces from the first point to the second. */
  changeDir(x0: number, y0: number, x1: number, y1: number): void {
    const clockwise = 90 + (Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI;
    const eighths = Math.round(clockwise / EIGHTH) + FACINGS.length;
    this.dir = FACINGS[eighths % FACINGS.length];
  }

  /** Takes the model off. */
  reset(): void {
    this.gCloth = 0;
    this.forgetBody();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.gCloth = 0;
    this.gDir = DiceDir.DOWN;
    this.gActionKey = DiceMovieClip.MOVE;
    this.gBodyURL = '';
    this.body = this.add(new MovieClip());
  }

  protected override active(): void {
    this.listen(MovieClipDataManager.getInstance(), MovieClipDataManager.MOVIECLIP_DATA_READY, ({ data }) => {
      // Others that ask for the sheet announce it again.
      if (data === this.gBodyURL && !this.body.movieClipData) this.loadBody();
    });
    this.loadBody();
  }

  protected override deActive(): void {
    this.forgetBody();
  }

  private loadBody(): void {
    if (!this.onStage || !this.gCloth) return;
    const sheets = MovieClipDataManager.getInstance();
    const url = UrlManager.getClothURL(this.gCloth, 'm');
    if (url !== this.gBodyURL) this.forgetBody();
    this.gBodyURL = url;
    if (!sheets.hasMovieClipData(url)) {
      sheets.loadMovieClipData(url);
      return;
    }
    this.body.movieClipData = sheets.getMovieClipData(url);
    // The clip holds the facings from the top to the bottom; those on the left are mirrored.
    const isMirrored = this.gDir > DiceDir.DOWN;
    const first = (isMirrored ? FACINGS.length - this.gDir : this.gDir) * FRAMES_PER_DIR + 1;
    this.body.set({ delay: FRAME_MS, scaleX: isMirrored ? -1 : 1 });
    this.body.gotoAndPlay(first, true, first, first + FRAMES_PER_DIR - 1);
  }

  private forgetBody(): void {
    this.body.dispose();
    this.gBodyURL = '';
  }
}
