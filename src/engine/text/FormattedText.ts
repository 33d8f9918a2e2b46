import { PaintedBox } from '../display/PaintedBox';
import type { TextAlign } from './markup';
import { DEFAULT_FORMAT, type TextFormat, type VerticalAlign } from './TextFormat';

/** The part of `TextBox` that says how its text is set. */
export abstract class FormattedText extends PaintedBox {
  _format: TextFormat = { ...DEFAULT_FORMAT };

  /** The height of a line and the width of a Chinese character, in pixels; 30 at first. */
  get size(): number {
    return this._format.size;
  }

  set size(value: number) {
    if (this._setFormat('size', value)) this._linesChanged();
  }

  /** Thickens the characters without widening the text. */
  get bold(): boolean {
    return this._format.bold;
  }

  set bold(value: boolean) {
    if (this._setFormat('bold', value)) this._lookChanged();
  }

  /** 0xRRGGBB, wherever the markup gives no colour. */
  get textColor(): number {
    return this._format.textColor;
  }

  set textColor(value: number) {
    if (this._setFormat('textColor', value)) this._lookChanged();
  }

  /** The width of an outline around the characters. It does not count in the size of the text. */
  get stroke(): number {
    return this._format.stroke;
  }

  set stroke(value: number) {
    if (this._setFormat('stroke', value)) this._lookChanged();
  }

  get strokeColor(): number {
    return this._format.strokeColor;
  }

  set strokeColor(value: number) {
    if (this._setFormat('strokeColor', value)) this._lookChanged();
  }

  /** Where each line lies in the width. */
  get textAlign(): TextAlign {
    return this._format.textAlign;
  }

  set textAlign(value: TextAlign) {
    if (this._setFormat('textAlign', value)) this._lookChanged();
  }

  /** Where the text lies in a height that was set. Text that is higher runs over at the bottom. */
  get verticalAlign(): VerticalAlign {
    return this._format.verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    if (this._setFormat('verticalAlign', value)) this._lookChanged();
  }

  /** Pixels between lines; none are added above the first or below the last. */
  get lineSpacing(): number {
    return this._format.lineSpacing;
  }

  set lineSpacing(value: number) {
    if (this._setFormat('lineSpacing', value)) this._linesChanged();
  }

  /** Pixels between characters. */
  get letterSpacing(): number {
    return this._format.letterSpacing;
  }

  set letterSpacing(value: number) {
    if (this._setFormat('letterSpacing', value)) this._linesChanged();
  }

  /** Whether lines wrap at a set or given width and at `maxWidth`, as they do at first. */
  get wordWrap(): boolean {
    return this._format.wordWrap;
  }

  set wordWrap(value: boolean) {
    if (this._setFormat('wordWrap', value)) this._linesChanged();
  }

  /** False keeps all text on one line, with blanks for its line feeds. */
  get multiline(): boolean {
    return this._format.multiline;
  }

  set multiline(value: boolean) {
    if (this._setFormat('multiline', value)) this._linesChanged();
  }

  /** Without a set width the box is as wide as its text, which wraps at this width; NaN for none. */
  get maxWidth(): number {
    return this._format.maxWidth;
  }

  set maxWidth(value: number) {
    if (this._setFormat('maxWidth', value)) this._linesChanged();
  }

  /** The text has to be laid out again. */
  abstract _linesChanged(): void;

  /** The text has to be painted again. */
  abstract _lookChanged(): void;

  /** True when that is a change. */
  _setFormat<K extends keyof TextFormat>(key: K, value: TextFormat[K]): boolean {
    if (Object.is(this._format[key], value)) return false;
    this._format[key] = value;
    return true;
  }
}
