import { CanvasSource, ExtensionType, extensions, type GlTexture, Texture } from 'pixi.js';
import { Rect } from '../geometry/Rect';
import { Bitmap } from '../picture/Bitmap';
import { createPen } from './font';

const SIDE = 1024;
/** Shelf heights come in steps, so that glyphs of about one size share a shelf. */
const SHELF_STEP = 4;

/** One canvas of the glyph atlas, filled shelf by shelf. Only what is new goes to the graphics card. */
export class GlyphPage extends CanvasSource {
  override uploadMethodId = 'glyphPage';
  readonly bitmap = new Bitmap(new Texture({ source: this }));
  /** The last shelf of each height, as far as it is filled. */
  private readonly shelves = new Map<number, { x: number; y: number }>();
  private freeY = 0;
  private unsent: Rect[] = [];

  constructor(readonly pen = createPen(SIDE)) {
    super({ resource: pen.canvas });
  }

  /** Reserves a cell to draw in; nothing when the page has no room for it. */
  reserve(width: number, height: number): Rect | undefined {
    const shelfHeight = Math.ceil(height / SHELF_STEP) * SHELF_STEP;
    let shelf = this.shelves.get(shelfHeight);
    if (!shelf || shelf.x + width > SIDE) {
      if (this.freeY + shelfHeight > SIDE || width > SIDE) return undefined;
      shelf = { x: 0, y: this.freeY };
      this.shelves.set(shelfHeight, shelf);
      this.freeY += shelfHeight;
    }
    const cell = new Rect(shelf.x, shelf.y, width, height);
    shelf.x += width;
    this.unsent.push(cell);
    return cell;
  }

  /** A new texture, the first or one after a lost context, takes the whole canvas. */
  upload(texture: GlTexture, gl: WebGLRenderingContext): void {
    const { target, internalFormat, format, type } = texture;
    if (texture.width === SIDE) {
      for (const { x, y, width, height } of this.unsent) {
        gl.texSubImage2D(target, 0, x, y, format, type, this.pen.getImageData(x, y, width, height));
      }
    } else {
      gl.texImage2D(target, 0, internalFormat, format, type, this.pen.canvas);
      texture.width = texture.height = SIDE;
    }
    this.unsent = [];
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'glyphPage' },
  id: 'glyphPage',
  upload: (page: GlyphPage, texture: GlTexture, gl: WebGLRenderingContext) => page.upload(texture, gl),
});
