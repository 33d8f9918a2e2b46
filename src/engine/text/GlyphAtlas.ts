import type { Rect } from '../geometry/Rect';
import type { Bitmap } from '../picture/Bitmap';
import type { Painting } from '../render/Painting';
import { repaintBeforeDraw } from '../render/renderer';
import { createPen, cssFont, squeezeOf } from './font';
import { GlyphPage } from './GlyphPage';

/** Each page is 4 MB. Beyond this many, the atlas starts afresh with what is being drawn. */
const MOST_PAGES = 12;
/** An atlas that is full again so soon holds what the stage really shows: it grows instead of starting afresh. */
const SOON_FULL_MS = 5000;
/** In device pixels; larger glyphs are stretched. */
const LARGEST_RASTER = 256;
/** Empty device pixels around a glyph: one for its soft edge, one to keep its neighbours out. */
const PADDING = 2;
const COLOURED = /\p{Emoji_Presentation}|\ufe0f/u;

/** A white character, or its outline, and where it lies from the pen on the baseline, in stage pixels. */
export interface Glyph {
  readonly bitmap: Bitmap;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** An emoji, which must not be tinted. */
  readonly coloured: boolean;
}

/** Every character that has been shown, drawn once for each size at the stage's resolution. */
export class GlyphAtlas {
  resolution = 1;
  private pages: GlyphPage[] = [];
  private pageLimit = MOST_PAGES;
  private lastFullAt = Number.NEGATIVE_INFINITY;
  /** Null for a character without ink. */
  private readonly glyphs = new Map<string, Glyph | null>();
  private readonly users = new Set<WeakRef<Painting>>();
  private readonly gone = new FinalizationRegistry<WeakRef<Painting>>((user) => this.users.delete(user));
  private ruler: CanvasRenderingContext2D | undefined;
  private solidPatch: Bitmap | undefined;

  get isHalfFull(): boolean {
    return this.pages.length > MOST_PAGES / 2;
  }

  /** A white patch for underlines, which keeps them on the glyphs' texture. */
  get solid(): Bitmap {
    if (!this.solidPatch) {
      const [page, { x, y }] = this.reserve(5, 5);
      page.pen.fillRect(x + 1, y + 1, 3, 3);
      page.update();
      this.solidPatch = page.bitmap.cut(x + 2, y + 2, 1, 1);
    }
    return this.solidPatch;
  }

  setResolution(resolution: number): void {
    if (resolution === this.resolution) return;
    this.resolution = resolution;
    this.clear();
  }

  /** Has the painting emptied whenever the glyphs are dropped. It is not kept alive by this. */
  addUser(painting: Painting): void {
    const user = new WeakRef(painting);
    this.users.add(user);
    this.gone.register(painting, user);
  }

  /** With an `outline`, the character grown by that many stage pixels on every side. */
  glyph(char: string, size: number, bold: boolean, outline: number): Glyph | null {
    const key = `${size} ${outline} ${bold ? 'b' : 'r'}${char}`;
    let glyph = this.glyphs.get(key);
    if (glyph === undefined) {
      glyph = this.draw(char, size, bold, outline);
      this.glyphs.set(key, glyph);
    }
    return glyph;
  }

  /** Drops all glyphs. Each text asks for its own again when it is next drawn. */
  clear(): void {
    for (const user of this.users) user.deref()?.evict();
    for (const page of this.pages) page.unload();
    this.pages = [];
    this.glyphs.clear();
    this.solidPatch = undefined;
    this.pageLimit = MOST_PAGES;
  }

  /** Runs before a drawing once the pages have grown too many. */
  _repaint(): void {
    if (performance.now() - this.lastFullAt < SOON_FULL_MS) this.pageLimit = this.pages.length + MOST_PAGES;
    else this.clear();
    this.lastFullAt = performance.now();
  }

  private draw(char: string, size: number, bold: boolean, outline: number): Glyph | null {
    const scale = Math.min(this.resolution, LARGEST_RASTER / (size + 2 * outline));
    const font = cssFont(size * scale, bold);
    const squeeze = squeezeOf(char);
    this.ruler ??= createPen(1);
    const ink = Object.assign(this.ruler, { font }).measureText(char);
    if (!(size > 0 && ink.actualBoundingBoxLeft + ink.actualBoundingBoxRight > 0)) return null;
    const reach = (length: number) => Math.min(Math.ceil(length + outline * scale) + PADDING, 2 * LARGEST_RASTER);
    const [left, top] = [reach(ink.actualBoundingBoxLeft * squeeze), reach(ink.actualBoundingBoxAscent)];
    const width = left + reach(ink.actualBoundingBoxRight * squeeze);
    const height = top + reach(ink.actualBoundingBoxDescent);
    const [page, cell] = this.reserve(width, height);
    const { pen } = page;
    Object.assign(pen, { font, lineWidth: 2 * outline * scale });
    pen.setTransform(squeeze, 0, 0, 1, cell.x + left, cell.y + top);
    if (outline > 0) pen.strokeText(char, 0, 0);
    pen.fillText(char, 0, 0);
    pen.resetTransform();
    page.update();
    const bitmap = page.bitmap.cut(cell.x, cell.y, width, height);
    const coloured = COLOURED.test(char);
    return { bitmap, x: -left / scale, y: -top / scale, width: width / scale, height: height / scale, coloured };
  }

  private reserve(width: number, height: number): [GlyphPage, Rect] {
    for (const page of this.pages) {
      const cell = page.reserve(width, height);
      if (cell) return [page, cell];
    }
    const page = new GlyphPage();
    Object.assign(page.pen, { fillStyle: '#fff', strokeStyle: '#fff', lineJoin: 'round' });
    if (this.pages.push(page) > this.pageLimit) repaintBeforeDraw(this);
    return this.reserve(width, height);
  }
}

export const glyphAtlas = new GlyphAtlas();
