import type { GameEvent } from '../events/GameEvent';
import type { Size } from '../geometry/Point';
import { isSet } from '../layout/AxisRules';
import { settleLayout } from '../layout/layoutQueue';
import type { Bitmap } from '../picture/Bitmap';
import { repaintBeforeDraw } from '../render/renderer';
import { resources } from '../resources/Resources';
import { GameTouch } from '../touch/GameTouch';
import { FormattedText } from './FormattedText';
import { glyphAtlas } from './GlyphAtlas';
import { parseMarkup, type TextRun, textOf } from './markup';
import { DEFAULT_FORMAT } from './TextFormat';
import { TextLayout, type TextLine } from './TextLayout';
import { TextLink } from './TextLink';
import { type Outline, TextPainter } from './TextPainter';

/** Quads are reserved in steps, so that a number that changes does not rebuild the batch. */
const QUAD_STEP = 8;

/**
 * Plain or marked-up text. A line is exactly `size` high, a width wraps the lines, a height cuts nothing off, and
 * all measures are right as soon as the text is set.
 */
export class TextBox extends FormattedText {
  /** A link was tapped; `data` is the text after "event:". It bubbles, and the tap itself goes on as usual. */
  static readonly LINK = TextLink.TYPE;

  _text = '';
  /** Null while the text is plain. */
  _markup: string | null = null;
  _runs: readonly TextRun[] = [];
  _lines: TextLayout | null = null;
  _glow: Outline | null = null;
  /** The inline pictures that were not at hand; undefined until one has loaded. */
  _fetched: Map<string, Bitmap | undefined> | undefined;

  constructor(text = '') {
    super();
    this._view.snapsToPixels = true;
    this._view.refill = () => this._repaint();
    glyphAtlas.addUser(this._view);
    this._setText(text);
  }

  /** The characters shown. What is written here is never read as markup; a missing text counts as empty. */
  get text(): string {
    return this._text;
  }

  set text(value: string | null | undefined) {
    this._setText(value ?? '');
  }

  /** Marked-up text (see `parseMarkup`); a missing text counts as empty. Escape what a player wrote. */
  get htmlText(): string {
    return this._markup ?? this._text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  }

  set htmlText(value: string | null | undefined) {
    const markup = value ?? '';
    if (markup === this._markup) return;
    const runs = this.parse(markup);
    this._show(textOf(runs), markup, runs);
  }

  /** The width of the widest line, whatever the box's own. */
  get textWidth(): number {
    return this._settled().width;
  }

  /** The height of all lines and the spacing between them; 0 for an empty text. */
  get textHeight(): number {
    return this._settled().height;
  }

  get numLines(): number {
    return this.lines.length;
  }

  /** Each line's text and measures. */
  get lines(): readonly TextLine[] {
    return this._settled().lines;
  }

  /** Takes the box off its parent and makes it as new, listeners and children included: for pools. */
  reset(): void {
    this.removeFromParent();
    this.removeChildren();
    for (const listener of [...(this._listeners?.values() ?? [])].flat()) listener.cancel();
    this.resetLook();
    this._resize(Number.NaN, Number.NaN);
    if (this.ownBatch) this.ownBatch = false;
    this.cacheAsBitmap = this.fastTaps = false;
    this.name = '';
    this._format = { ...DEFAULT_FORMAT };
    this._show('', null, []);
  }

  /** Reads what is written to `htmlText`. */
  protected parse(markup: string): TextRun[] {
    return parseMarkup(markup);
  }

  protected override measure(): Size {
    const { width, height } = this._layout();
    if (!isSet(this._givenWidth)) return { width, height };
    // A parent that goes by its content must not be held at the width it gave before.
    return { width: new TextLayout(this._shownRuns(), this._format, this._roomIn(this._width)).width, height };
  }

  /** Draws a glow filter as an outline of the glyphs, which costs no draw call. */
  override _setGlow(glow: Outline | null): void {
    this._glow = glow;
    this._lookChanged();
  }

  override _linesChanged(): void {
    this._lines = null;
    this.invalidateLayout();
    this._lookChanged();
  }

  override _lookChanged(): void {
    repaintBeforeDraw(this);
  }

  override _resized(): void {
    super._resized();
    if (this._lines?.room === this._roomIn(this._fixedWidth)) this._lookChanged();
    else this._linesChanged();
  }

  override _notify(type: string, event: GameEvent<unknown>): void {
    if (type === GameTouch.TAP && event instanceof GameTouch) this._tapped(event);
    super._notify(type, event);
  }

  _tapped({ stageX, stageY }: GameTouch): void {
    const { x, y } = this.stageToLocal(stageX, stageY);
    const link = this._layout().cellAt(x, y, this._currentWidth, this._currentHeight)?.run.style.link;
    if (link !== undefined) this.dispatchEvent(new TextLink(link, stageX, stageY));
  }

  _setText(text: string): void {
    if (text !== this._text || this._markup !== null) this._show(text, null, [{ text, style: {} }]);
  }

  _show(text: string, markup: string | null, runs: readonly TextRun[]): void {
    this._text = text;
    this._markup = markup;
    this._runs = runs;
    this._fetched = undefined;
    this._linesChanged();
  }

  _shownRuns(): readonly TextRun[] {
    return this._runs;
  }

  /** The width at which the lines wrap in a box of that width, or of none. */
  _roomIn(width: number): number {
    const { wordWrap, multiline, maxWidth } = this._format;
    const room = isSet(width) ? width : maxWidth;
    return wordWrap && multiline && isSet(room) ? room : Number.POSITIVE_INFINITY;
  }

  _layout(): TextLayout {
    this._lines ??= new TextLayout(this._shownRuns(), this._format, this._roomIn(this._fixedWidth));
    return this._lines;
  }

  _settled(): TextLayout {
    if (this._hasRules) settleLayout();
    return this._layout();
  }

  /** How far to the right and down characters are drawn. */
  _visibleSize(): Size {
    return { width: Number.POSITIVE_INFINITY, height: Number.POSITIVE_INFINITY };
  }

  _repaint(): void {
    const { _view: painting, _format: format, _glow: glow } = this;
    const layout = this._layout();
    const visible = this._visibleSize();
    const lines = layout.lines
      .map((line) => ({ line, rect: layout.place(line, this._currentWidth, this._currentHeight) }))
      .filter(({ rect }) => rect.bottom <= visible.height);
    const painter = new TextPainter(painting, format, lines, visible.width);
    painting.begin();
    if (glow) painter.outline({ ...glow, width: glow.width + format.stroke });
    painter.outline({ color: format.strokeColor, alpha: 1, width: format.stroke });
    painter.characters(format.textColor);
    if (this._markup) painter.pictures((source) => resources.peekBitmap(source) ?? this._fetch(source));
    painting.end(QUAD_STEP);
  }

  _fetch(source: string): Bitmap | undefined {
    this._fetched ??= new Map();
    const fetched = this._fetched;
    if (!fetched.has(source)) {
      fetched.set(source, undefined);
      const show = (bitmap: Bitmap) => {
        fetched.set(source, bitmap);
        this._lookChanged();
      };
      // A picture that will not load leaves its gap.
      resources.loadBitmap(source).then(show, () => {});
    }
    return fetched.get(source);
  }
}
