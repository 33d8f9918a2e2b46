import type { Bitmap, Sheet } from '#engine';

/** One picture of a clip sheet. */
export class MovieClipFrameData {
  /** Where the clip's origin lies, on both axes, in the space in which the offsets are given. */
  static readonly ORIGIN = 190;

  /** None for a blank frame, whose rectangle is missing or has no area. */
  readonly texture: Bitmap | null;

  constructor(
    sheet: Sheet,
    /** The name of its rectangle in the sheet. */
    readonly name: string,
    readonly offX: number,
    readonly offY: number,
  ) {
    const bitmap = sheet.get(name);
    this.texture = bitmap && bitmap.width > 0 && bitmap.height > 0 ? bitmap : null;
  }

  /** The clip's origin as a point of this picture. */
  get rx(): number {
    return MovieClipFrameData.ORIGIN - this.offX;
  }

  get ry(): number {
    return MovieClipFrameData.ORIGIN - this.offY;
  }
}
