import { Clock, captured, clock, eventType, GameTouch, type Listener, stage } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { BaseContainer } from '../base/BaseContainer';
import { EditableText } from './EditableText';
import { SimpleButton } from './SimpleButton';

/** The frames between two steps in the first, the second and every later second of a hold. */
const REPEAT_FRAMES = [6, 3, 1];

type Direction = 1 | -1;

/** A typed count between a minus and a plus button, which repeat faster and faster while they are held. */
export class NumberStepper extends BaseContainer {
  /** `value` has changed. A handler may write `text`. */
  static readonly CHANGE = eventType('CHANGE');

  protected gInput: EditableText;
  protected gMinNum: number;
  protected gMaxNum: number;
  protected gStepValue: number;
  private gValue: number;
  private tenButtons: SimpleButton[];
  private holdListeners: Listener[];

  /** The flag changes nothing. */
  constructor(width: number, _flag = false) {
    super();
    this.gValue = this.gMinNum = this.gStepValue = 1;
    this.gMaxNum = 999;
    this.holdListeners = [];
    this.init(width);
  }

  /** Always within the bounds; an empty field counts as the minimum. */
  get value(): number {
    return this.gValue;
  }

  /** Shows a number, held within the bounds, and raises `CHANGE` if that is another than before. */
  set text(value: number) {
    const before = this.gValue;
    this.onlySetText = value;
    if (this.gValue !== before) this.emit(NumberStepper.CHANGE);
  }

  /** `text` without the event. */
  set onlySetText(value: number) {
    this.gValue = this.clamp(value);
    this.gInput.text = String(this.gValue);
  }

  get minimum(): number {
    return this.gMinNum;
  }

  set minimum(value: number) {
    this.gMinNum = value;
    this.text = this.gValue;
  }

  /** Below the minimum it wins: who can afford none is shown 0. */
  get maximum(): number {
    return this.gMaxNum;
  }

  set maximum(value: number) {
    this.gMaxNum = value;
    this.text = this.gValue;
  }

  showTenBtn(): void {
    for (const button of this.tenButtons) this.addChild(button);
  }

  /** Ends a hold. */
  changeEnd(): void {
    for (const listener of this.holdListeners.splice(0)) listener.cancel();
  }

  private init(width: number): void {
    this.width = width;
    const button = (name: string, x: number) =>
      new SimpleButton(`btnSkin_json.btn_${name}_png`).set({ x, fastTaps: true });
    const minus = this.add(button('cut', 82));
    this.add(stretched('hollow'), { x: 128, width: width - 175, height: 39 });
    this.gInput = this.add(new EditableText('1'), { x: 133, y: 7, width: width - 185, size: 24, textColor: 0xffffff });
    this.gInput.set({ textAlign: 'center', restrict: '0-9', inputType: 'tel' });
    const plus = this.add(button('add', width - 37));
    const [minusTen, plusTen] = [button('cut_ten', 0), button('add_ten', width + 25)];
    this.tenButtons = [minusTen, plusTen];

    this.gInput.addEventListener(EditableText.CHANGE, this.onTyped, this);
    this.gInput.addEventListener(EditableText.FOCUS_OUT, () => this.stepBy(0), this);
    minus.addEventListener(GameTouch.BEGIN, () => this.startHold(-1), this);
    plus.addEventListener(GameTouch.BEGIN, () => this.startHold(1), this);
    this.onTap(minusTen, () => this.stepBy(-10));
    this.onTap(plusTen, () => this.stepBy(10));
  }

  private clamp(value: number): number {
    return Math.min(Math.max(Math.floor(value) || 0, this.gMinNum), this.gMaxNum);
  }

  private stepBy(amount: number): void {
    this.text = this.gValue + amount;
  }

  private onTyped(): void {
    const typed = this.gInput.text;
    this.text = Number(typed);
    // What is too small may be the beginning of a number, so it stays until the field is left.
    if (typed === '' || Number(typed) < this.gMinNum) this.gInput.text = typed;
  }

  private startHold(direction: Direction): void {
    let frames = 0;
    let sinceStep = 0;
    const onFrame = () => {
      const second = Math.min(Math.floor(++frames / clock.frameRate), REPEAT_FRAMES.length - 1);
      if (++sinceStep < REPEAT_FRAMES[second]) return;
      sinceStep = 0;
      this.continueChangeHandler(direction);
    };
    this.changeEnd();
    this.holdListeners = [
      this.listen(clock, Clock.FRAME, onFrame),
      this.listen(stage, captured(GameTouch.END), this.changeEnd),
      this.listen(stage, captured(GameTouch.CANCEL), this.changeEnd),
    ];
    this.continueChangeHandler(direction);
  }

  private continueChangeHandler(direction: Direction): void {
    const next = this.gValue + direction * this.gStepValue;
    if (next !== this.clamp(next)) this.changeEnd();
    this.text = next;
  }
}
