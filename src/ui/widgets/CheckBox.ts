import { Image } from '#core/lib/Image';
import { Box, eventType, GameTouch } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { Label } from './Label';

/** A box with a tick and a label, toggled by a tap anywhere on it. */
export class CheckBox extends Box {
  /** `selected` has changed, by a tap or by code. */
  static readonly CHANGE = eventType('CHANGE');

  readonly textField: Label;
  private readonly box: Image;
  private readonly tick: Image;
  private isEnabled = true;

  /** The pictures are arguments for the loader, which does not have the game's sheets. */
  constructor(label = '', bgSource = 'btnSkin_json.btn_chose_1_png', selectSource = 'btnSkin_json.btn_right_2_png') {
    super();
    this.touchChildren = false;
    // Takes the touches between the box and the label.
    this.add(new Box(), { percentWidth: 100, percentHeight: 100, inLayout: false });
    this.box = this.add(new Image(bgSource));
    this.textField = this.add(new Label(), { x: 48, y: 12, size: 20, textColor: 0x8799b4, htmlText: label });
    this.tick = this.add(new Image(selectSource), { visible: false, inLayout: false });
    this.addEventListener(GameTouch.TAP, this.onTap, this);
  }

  get selected(): boolean {
    return this.tick.visible;
  }

  set selected(value: boolean) {
    if (value === this.selected) return;
    this.onlySelected = value;
    this.emit(CheckBox.CHANGE);
  }

  /** `selected` without the event, for showing stored state. */
  set onlySelected(value: boolean) {
    this.tick.visible = value;
  }

  /** False greys the box and makes taps do nothing. */
  get endabled(): boolean {
    return this.isEnabled;
  }

  set endabled(value: boolean) {
    this.isEnabled = value;
    for (const picture of [this.box, this.tick]) ColorUtil.setGray(picture, !value);
  }

  /** Written as marked-up text, read as plain text. */
  get label(): string {
    return this.textField.text;
  }

  set label(value: string) {
    this.textField.htmlText = value;
  }

  setBgSource(key: string): void {
    this.box.source = key;
  }

  setSelectSource(key: string): void {
    this.tick.source = key;
  }

  /** Moves the tick. */
  selectBgPos(x: number, y: number): void {
    this.tick.move(x, y);
  }

  setSelectScale(scale: number): void {
    this.tick.scale = scale;
  }

  private onTap(touch: GameTouch): void {
    touch.stopPropagation();
    if (this.isEnabled) this.selected = !this.selected;
  }
}
