import { eventType } from '../events/GameEvent';
import type { Size } from '../geometry/Point';
import { InputOverlay } from './InputOverlay';
import type { TextRun } from './markup';
import { TextBox } from './TextBox';

/** Which keyboard a phone shows; `tel` is the numeric keypad. */
export type InputType = 'text' | 'tel';

const PROMPT_COLOR = 0x808080;
/** So that an empty field without a width can be tapped and typed in. */
const LEAST_NATURAL_WIDTH = 100;

/** A text that the player edits after a tap. It has one line unless `multiline` is set, and shows what fits its size. */
export class TextInput extends TextBox {
  /** The player changed the text. Not raised for writes to `text`, nor while a word is being composed. */
  static readonly CHANGE = eventType('change');
  static readonly FOCUS_IN = eventType('focusIn');
  static readonly FOCUS_OUT = eventType('focusOut');

  /** The most characters the player can enter; 0 for any number. Like `restrict`, it leaves writes to `text` alone. */
  maxChars = 0;
  /** The characters the player can enter ("0-9a-f"), or after "^" those barred ("^&=<>"); empty for all. */
  restrict = '';
  inputType: InputType = 'text';
  _prompt = '';
  _promptColor = PROMPT_COLOR;
  _overlay: InputOverlay | undefined;

  constructor(text = '') {
    super(text);
    this.multiline = false;
  }

  /** Shown while the text is empty. */
  get prompt(): string {
    return this._prompt;
  }

  set prompt(value: string) {
    this._prompt = value;
    this._linesChanged();
  }

  get promptColor(): number {
    return this._promptColor;
  }

  set promptColor(value: number) {
    this._promptColor = value;
    this._linesChanged();
  }

  get hasFocus(): boolean {
    return this._overlay !== undefined;
  }

  /** Starts editing, as a tap does. Phones show their keyboard only when this is called from a tap's listener. */
  focus(): void {
    if (this._overlay || !this._isShown) return;
    this._overlay = new InputOverlay(this);
    this._overlay.open();
    this._lookChanged();
    this.emit(TextInput.FOCUS_IN);
  }

  /** Ends editing, as do Enter in a single line, a touch elsewhere, and being hidden or taken off the stage. */
  blur(): void {
    const overlay = this._overlay;
    if (!overlay) return;
    this._overlay = undefined;
    overlay.close();
    this._lookChanged();
    this.emit(TextInput.FOCUS_OUT);
  }

  override reset(): void {
    super.reset();
    this.multiline = false;
    this.maxChars = 0;
    this.restrict = this.prompt = '';
    this.inputType = 'text';
    this.promptColor = PROMPT_COLOR;
  }

  protected override measure(): Size {
    const { width, height } = super.measure();
    return { width: Math.max(width, LEAST_NATURAL_WIDTH), height: Math.max(height, this.size) };
  }

  get _isShown(): boolean {
    return this.onStage && this._path().every((box) => box.visible);
  }

  _typed(text: string): void {
    if (text === this._text) return;
    this._setText(text);
    this.emit(TextInput.CHANGE);
  }

  override _tapped(): void {
    this.focus();
  }

  override _show(text: string, markup: string | null, runs: readonly TextRun[]): void {
    super._show(text, markup, runs);
    this._overlay?.show(text);
  }

  override _shownRuns(): readonly TextRun[] {
    return this._text ? this._runs : [{ text: this._prompt, style: { color: this._promptColor } }];
  }

  /** Nothing while the page's input shows the text, and else always the first line. */
  override _visibleSize(): Size {
    if (this._overlay) return { width: 0, height: 0 };
    return { width: this._currentWidth, height: Math.max(this._currentHeight, this.size) };
  }
}
