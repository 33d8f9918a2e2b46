import { CanvasSource, ImageSource, Texture } from 'pixi.js';
import { Rect } from '../geometry/Rect';

let probe: CanvasRenderingContext2D | null = null;

/** Pixels that pictures can show: a loaded image, or a rectangle of one. Cutting copies nothing. */
export class Bitmap {
  readonly width: number;
  readonly height: number;
  readonly _u0: number;
  readonly _v0: number;
  readonly _u1: number;
  readonly _v1: number;

  constructor(
    readonly _texture: Texture,
    readonly _frame = new Rect(0, 0, _texture.width, _texture.height),
  ) {
    this.width = _frame.width;
    this.height = _frame.height;
    this._u0 = _frame.x / _texture.width;
    this._v0 = _frame.y / _texture.height;
    this._u1 = _frame.right / _texture.width;
    this._v1 = _frame.bottom / _texture.height;
  }

  static from(resource: HTMLImageElement | HTMLCanvasElement | ImageBitmap): Bitmap {
    const source =
      resource instanceof HTMLCanvasElement ? new CanvasSource({ resource }) : new ImageSource({ resource });
    return new Bitmap(new Texture({ source }));
  }

  /** The whole image that it is cut from, and where it lies in that: for drawing it with another renderer. */
  get origin(): { image: HTMLImageElement | HTMLCanvasElement | ImageBitmap; frame: Rect } {
    return { image: this._texture.source.resource, frame: this._frame };
  }

  /** A rectangle of this bitmap. */
  cut(x: number, y: number, width: number, height: number): Bitmap {
    return new Bitmap(this._texture, new Rect(this._frame.x + x, this._frame.y + y, width, height));
  }

  /** The opacity of one pixel, 0 to 255. */
  alphaAt(x: number, y: number): number {
    if (!(x >= 0 && x < this.width && y >= 0 && y < this.height)) return 0;
    const { resource, pixelWidth } = this._texture.source;
    const [column, row] = [Math.floor(this._frame.x + x), Math.floor(this._frame.y + y)];
    if (resource instanceof Uint8Array) return resource[(row * pixelWidth + column) * 4 + 3];
    probe ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true });
    if (!probe || !resource) return 255;
    probe.clearRect(0, 0, 1, 1);
    probe.drawImage(resource, column, row, 1, 1, 0, 0, 1, 1);
    return probe.getImageData(0, 0, 1, 1).data[3];
  }

  /** Frees the video memory of the whole image. A picture that still shows it comes to no harm: it is sent again. */
  dispose(): void {
    this._texture.source.unload();
  }
}
