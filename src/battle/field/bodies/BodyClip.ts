import type { MovieClipData } from '#core/lib/MovieClipData';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { Picture } from '#engine';

/**
 * One part of a figure: a frame of a clip sheet, with the sheet's origin on its `x` and `y`. Unlike a `MovieClip` it
 * has no timer and no box around its picture, which counts when 400 of them change their action all the time.
 */
export class BodyClip extends Picture {
  private sheetName = '';
  private sheet: MovieClipData | undefined;
  private frame = 0;

  /** The frame shown; 0 while the sheet is not in. */
  get currentFrame(): number {
    return this.frame;
  }

  /** Asks for a sheet, which shows from the first `show` after it is in. An empty name clears the clip. */
  setSheet(name: string): void {
    if (name === this.sheetName) return;
    if (this.sheet) this.sheet.useTime--;
    this.sheetName = name;
    this.sheet = undefined;
    this.frame = 0;
    this.bitmap = null;
    const sheets = MovieClipDataManager.getInstance();
    if (name && !sheets.hasMovieClipData(name)) sheets.loadMovieClipData(name);
  }

  show(frame: number): void {
    if (frame === this.frame) return;
    const sheet = this.sheet ?? this.takeSheet();
    if (!sheet) return;
    this.frame = frame;
    const data = sheet.getFrameData(Math.min(frame, sheet.length));
    this.bitmap = data?.texture ?? null;
    this.anchorOffsetX = data?.rx ?? 0;
    this.anchorOffsetY = data?.ry ?? 0;
  }

  private takeSheet(): MovieClipData | undefined {
    const sheet = MovieClipDataManager.getInstance().getMovieClipData(this.sheetName);
    if (!sheet?.hasInit) return undefined;
    sheet.useTime++;
    this.sheet = sheet;
    return sheet;
  }
}
