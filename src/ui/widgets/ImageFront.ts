import { Image } from '#core/lib/Image';
import { Box, eventType, type GameEvent, type Size, soon, stopTweens } from '#engine';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from './ImageFrontAlign';

export { ImageFrontHorizontalAlign, ImageFrontVerticalAlign };

const DEFAULT_SHEET = 'front_while';
/** The glyphs whose names are not their characters. */
const GLYPH_NAMES: Record<string, string> = {
  '+': 'add',
  '-': 'sub',
  '%': 'percent',
  '.': 'dot',
  '/': 'slash',
  ':': 'colon',
  '×': 'x',
  X: 'x',
};

/**
 * A short text, mostly a number, as a row of pictures from a sheet of glyphs. It is as large as the row, so `right` or
 * `horizontalCenter` keep it in place without waiting for `RES_READY`.
 */
export class ImageFront extends Box {
  /** The glyphs of the last text are in and `width` is final. Always after the call that set the text has returned. */
  static readonly RES_READY = eventType('RES_READY');

  private readonly row = this.add(new Box());
  private background: Image | undefined;
  private readonly glyphs: Image[] = [];
  private readonly loading = new Set<unknown>();
  private sheet = DEFAULT_SHEET;
  private gap = 0;
  private alignH = ImageFrontHorizontalAlign.LEFT;
  private alignV = ImageFrontVerticalAlign.TOP;
  /** Counts the texts, so that only the last one is announced. */
  private request = 0;

  constructor(text?: string | number, sheet = DEFAULT_SHEET, gap = 0) {
    super();
    if (text !== undefined) this.setText(text, sheet, gap);
  }

  /** Always a new widget: a reused one could still carry a listener that waits for its last owner's text. */
  static getImageFront(): ImageFront {
    return new ImageFront();
  }

  /** The picture keys of the glyphs shown. */
  get glyphKeys(): string[] {
    return this.glyphs.map((glyph) => glyph.source);
  }

  get horizontalAlign(): ImageFrontHorizontalAlign {
    return this.alignH;
  }

  set horizontalAlign(value: ImageFrontHorizontalAlign) {
    this.alignH = value;
    this.layOut();
  }

  get verticalAlign(): ImageFrontVerticalAlign {
    return this.alignV;
  }

  set verticalAlign(value: ImageFrontVerticalAlign) {
    this.alignV = value;
    this.layOut();
  }

  /** A negative gap makes the glyphs overlap. Sheet and gap stay as they were when they are left out. */
  setText(text: string | number, sheet = this.sheet, gap = this.gap): void {
    this.sheet = sheet;
    this.setTextByClassName(this.getNumTextClassList(text, sheet), gap);
  }

  /** Shows a number in the sheet and with the gap of the last text. */
  setValue(value: number): void {
    this.setText(value);
  }

  /** One picture key for each character, to be extended with words of the sheet for `setTextByClassName`. */
  getNumTextClassList(text: string | number, sheet: string): string[] {
    return [...String(text)].map((character) => `${sheet}_json.${GLYPH_NAMES[character] ?? character}_png`);
  }

  setTextByClassName(keys: readonly string[], gap = 0): void {
    this.gap = gap;
    this.showGlyphs(keys);
    const request = this.request;
    if (keys.length === 0) soon(() => request === this.request && this.emit(ImageFront.RES_READY));
  }

  /** A picture behind the row, placed from the row's top left corner. */
  setBg(key: string, x = 0, y = 0): void {
    this.background ??= this.row.addChildAt(new Image(), 0);
    this.background.set({ source: key, x, y });
  }

  /** Removes the glyphs and the background. */
  reset(): void {
    this.background?.reset();
    this.showGlyphs([]);
  }

  /** Takes the widget off its parent and ends its tweens. */
  dispose(): void {
    this.removeFromParent();
    stopTweens(this);
    this.reset();
  }

  protected override measure(): Size {
    const size = { width: Math.max(this.glyphs.length - 1, 0) * this.gap, height: 0 };
    for (const { bitmap } of this.glyphs) {
      size.width += bitmap?.width ?? 0;
      size.height = Math.max(size.height, bitmap?.height ?? 0);
    }
    return { width: Math.max(size.width, 0), height: size.height };
  }

  private showGlyphs(keys: readonly string[]): void {
    this.request++;
    this.loading.clear();
    for (const glyph of this.glyphs.splice(keys.length)) glyph.removeFromParent();
    for (const [index, key] of keys.entries()) {
      this.glyphs[index] ??= this.createGlyph();
      this.glyphs[index].source = key;
      this.loading.add(this.glyphs[index]);
    }
    this.layOut();
  }

  private createGlyph(): Image {
    const glyph = this.row.add(new Image());
    glyph.addEventListener(Image.RES_READY, this.onGlyphDone, this);
    glyph.addEventListener(Image.RES_ERROR, this.onGlyphDone, this);
    return glyph;
  }

  private onGlyphDone({ target }: GameEvent): void {
    if (!this.loading.delete(target) || this.loading.size > 0) return;
    this.layOut();
    this.emit(ImageFront.RES_READY);
  }

  private layOut(): void {
    const { width, height } = this.measure();
    let x = 0;
    for (const glyph of this.glyphs) {
      glyph.move(x, Math.floor((height - (glyph.bitmap?.height ?? 0)) / 2));
      x += (glyph.bitmap?.width ?? 0) + this.gap;
    }
    this.row.move(-Math.floor(width * this.alignH), -Math.floor(height * this.alignV));
    this.invalidateLayout();
  }
}
