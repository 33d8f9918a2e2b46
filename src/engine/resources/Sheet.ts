import type { Bitmap } from '../picture/Bitmap';
import { isRecord } from './kinds';

/** Many named pictures in one image. */
export class Sheet {
  private readonly frames = new Map<string, Bitmap>();

  /** `frames` is raw data of the form `{ name: { x, y, w, h } }`; anything else throws. */
  constructor(
    readonly image: Bitmap,
    frames: unknown,
  ) {
    if (!isRecord(frames)) throw new Error('A sheet lacks its frames');
    for (const [name, frame] of Object.entries(frames)) {
      const [x, y, w, h] = isRecord(frame) ? [frame.x, frame.y, frame.w, frame.h] : [];
      if (!(isPixels(x) && isPixels(y) && isPixels(w) && isPixels(h))) throw new Error(`${name} is no rectangle`);
      this.frames.set(name, image.cut(x, y, w, h));
    }
  }

  /** One of its pictures. */
  get(name: string): Bitmap | undefined {
    return this.frames.get(name);
  }

  /** Frees the video memory of the image. */
  dispose(): void {
    this.image.dispose();
  }
}

function isPixels(value: unknown): value is number {
  return typeof value === 'number' && value >= 0;
}
