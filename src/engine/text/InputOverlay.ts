import { Stage, stage } from '../display/Stage';
import type { Listener } from '../events/Emitter';
import { captured } from '../events/GameEvent';
import { Clock, clock } from '../time/Clock';
import { GameTouch } from '../touch/GameTouch';
import { cssFont } from './font';
import { applyLimits } from './inputLimits';
import { ROOM_BEFORE } from './TextFormat';
import type { TextInput } from './TextInput';

const BARE =
  'position:fixed;left:0;top:0;z-index:1;transform-origin:0 0;box-sizing:border-box;margin:0;padding:0;border:0;' +
  'outline:0;background:none;resize:none;scrollbar-width:none;appearance:none;-webkit-user-select:text';
/** How much lower, in sizes, the browser sets our font in a line than we do. */
const PAGE_TEXT_DROP = 0.056;
/** What a key press reports while an input method has it. */
const INPUT_METHOD_KEY = 229;

/** The page's own input, laid over a `TextInput` while that has the focus: it brings keyboard, caret and input methods. */
export class InputOverlay {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private readonly closed = new AbortController();
  private readonly listeners: Listener[];
  private composing = false;

  constructor(private readonly box: TextInput) {
    this.element = document.createElement(box.multiline ? 'textarea' : 'input');
    this.element.style.cssText = BARE;
    this.element.setAttribute('type', box.inputType);
    Object.assign(this.element, { value: box.text, autocomplete: 'off', autocapitalize: 'off', spellcheck: false });
    this.listeners = [
      clock.addEventListener(Clock.STEP, this.follow, this),
      stage.addEventListener(Stage.RESIZE, this.follow, this),
      stage.addEventListener(captured(GameTouch.BEGIN), ({ target }) => target === box || box.blur()),
      box.addEventListener(Stage.REMOVED_FROM_STAGE, () => box.blur()),
    ];
    this.hearElement(this.element);
  }

  /** Phones show their keyboard only if this runs inside a touch. */
  open(): void {
    const { element } = this;
    this.place();
    document.body.append(element);
    element.focus({ preventScroll: true });
    element.setSelectionRange(element.value.length, element.value.length);
  }

  /** A word that is still being composed counts as typed. */
  close(): void {
    this.closed.abort();
    for (const listener of this.listeners) listener.cancel();
    this.element.remove();
    if (this.composing) this.commit();
  }

  show(text: string): void {
    if (this.element.value === text) return;
    this.element.value = text;
    // The write ends a word that was being composed, and not every browser says so.
    this.composing = false;
  }

  private hearElement(element: HTMLElement): void {
    const { signal } = this.closed;
    element.addEventListener('compositionstart', () => (this.composing = true), { signal });
    element.addEventListener('compositionend', () => this.commit(), { signal });
    element.addEventListener('input', () => this.composing || this.commit(), { signal });
    element.addEventListener('blur', () => this.box.blur(), { signal });
    element.addEventListener('keydown', (event) => this.onKey(event), { signal });
    // After a touch the browser makes up a mouse press, which would take the focus away again.
    stage.canvas.addEventListener('mousedown', (event) => event.preventDefault(), { signal });
  }

  private onKey({ key, isComposing, keyCode }: KeyboardEvent): void {
    if (key === 'Enter' && !this.box.multiline && !isComposing && keyCode !== INPUT_METHOD_KEY) this.box.blur();
  }

  private commit(): void {
    const { element, box } = this;
    this.composing = false;
    const typed = { text: element.value, caret: element.selectionEnd ?? element.value.length };
    const { text, caret } = applyLimits(typed, box.restrict, box.maxChars);
    if (text !== typed.text) {
      element.value = text;
      element.setSelectionRange(caret, caret);
    }
    box._typed(text);
  }

  private follow(): void {
    if (this.box._isShown) this.place();
    else this.box.blur();
  }

  /** The element is set in stage pixels, and a transform takes it to the box's place on the page. */
  private place(): void {
    const { box, element } = this;
    const { size, lineSpacing, multiline, width, height } = box;
    // A line of exactly one size would cut off the tails of Latin letters.
    const lineHeight = multiline ? size + lineSpacing : size * 1.5;
    const textHeight = multiline ? box.textHeight || size : size;
    const textTop = Math.max(height - textHeight, 0) * ROOM_BEFORE[box.verticalAlign];
    const top = textTop - (lineHeight - size) / 2 - PAGE_TEXT_DROP * size;
    const page = stage.canvas.getBoundingClientRect();
    const [origin, across, down] = [
      box.localToStage(0, top),
      box.localToStage(1, top),
      box.localToStage(0, top + 1),
    ].map(({ x, y }) => ({ x: page.x + (x * page.width) / stage.width, y: page.y + (y * page.height) / stage.height }));
    const axes = [across.x - origin.x, across.y - origin.y, down.x - origin.x, down.y - origin.y];
    element.placeholder = box.prompt;
    Object.assign(element.style, {
      transform: `matrix(${axes.join()},${origin.x},${origin.y})`,
      width: `${width}px`,
      height: `${multiline ? height - textTop + lineSpacing : lineHeight}px`,
      font: cssFont(size, box.bold),
      lineHeight: `${lineHeight}px`,
      letterSpacing: `${box.letterSpacing}px`,
      textAlign: box.textAlign,
      color: `#${box.textColor.toString(16).padStart(6, '0')}`,
    });
  }
}
