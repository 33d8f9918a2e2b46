import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, ColorFilter, captured, GameTouch, type Grid, type Listener, type Props, type Size, stage } from '#engine';
import { Badges } from '../base/Badges';
import { ColorUtil } from '../util/ColorUtil';
import { Label } from './Label';
import { SimpleButtonTouchStyle } from './SimpleButtonTouchStyle';

const CLICK_SOUND = '10007';
const CAPTION_SIZE = 24;
const PRESSED_SCALE = 0.96;
const LIGHT = 1.77;
/** Where the badge lies, seen from the top right corner: within the button, so that no list cuts it off. */
const BUBBLE_X = -26;
const BUBBLE_Y = -2;

interface Bubble {
  offsetX: number;
  offsetY: number;
  count: number;
  color: number;
  /** False while it waits for the picture, without which the corner is not known. */
  shown: boolean;
}

/** What follows the press feedback. It is given the button's size, yet tells what size its content would take. */
class Face extends Box {
  onChange: (() => void) | undefined;

  get contentSize(): Size {
    return this.measure();
  }

  protected override invalidateLayout(): void {
    super.invalidateLayout();
    this.onChange?.();
  }
}

/**
 * The picture button, with a caption, press feedback and a click sound; listen for `GameTouch.TAP` on it. It is as
 * large as its picture (without one, as its content) until it is given a size. A touch on anything inside counts for
 * the button, unless `touchChildren` is switched on.
 */
export class SimpleButton extends Box {
  static readonly LIGHT_FILTER = new ColorFilter(
    [
      [LIGHT, 0, 0, 0, 0],
      [0, LIGHT, 0, 0, 0],
      [0, 0, LIGHT, 0, 0],
      [0, 0, 0, 1, 0],
    ].flat(),
  );

  playClickSound = true;
  touchStyel = SimpleButtonTouchStyle.SCALE;
  protected gEnabled = true;
  /** Keeps its size while the face shrinks, so that a press at the very edge still ends as a tap. */
  readonly #touchArea = this.add(new Box());
  protected readonly gContainer = this.add(new Face());
  protected readonly gImage = this.gContainer.add(new Image(), { percentWidth: 100, percentHeight: 100 });
  protected readonly gLabel = this.gContainer.add(new Label(), {
    size: CAPTION_SIZE,
    textColor: ColorUtil.BUTTON_WHITE,
    textAlign: 'center',
    horizontalCenter: 0,
    verticalCenter: 0,
  });
  #bubble: Bubble | null = null;
  #pressListeners: Listener[] = [];

  constructor(source = '', label = '') {
    super();
    this.touchChildren = false;
    this.gContainer.onChange = () => this.invalidateLayout();
    this.gImage.addEventListener(Image.RES_READY, this.invalidateLayout, this);
    this.addEventListener(GameTouch.BEGIN, this.#press, this);
    this.addEventListener(GameTouch.TAP, this.#onTap, this);
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.#release, this);
    this.gImage.source = source;
    this.gLabel.htmlText = label;
    this.invalidateLayout();
  }

  get source(): string {
    return this.gImage.source;
  }

  set source(value: string) {
    this.gImage.source = value;
    this.invalidateLayout();
  }

  get scale9Grid(): Grid | null {
    return this.gImage.scale9Grid;
  }

  set scale9Grid(value: Grid | null) {
    this.gImage.scale9Grid = value;
  }

  /** The caption, as marked-up text. */
  get label(): string {
    return this.gLabel.htmlText;
  }

  set label(value: string) {
    this.gLabel.htmlText = value;
  }

  get labelSize(): number {
    return this.gLabel.size;
  }

  set labelSize(value: number) {
    this.gLabel.size = value;
  }

  get labelColor(): number {
    return this.gLabel.textColor;
  }

  set labelColor(value: number) {
    this.gLabel.textColor = value;
  }

  get labelBold(): boolean {
    return this.gLabel.bold;
  }

  set labelBold(value: boolean) {
    this.gLabel.bold = value;
  }

  /** Only the look: a grey button still reports its taps. */
  get gray(): boolean {
    return this.filters.includes(ColorUtil.GRAY_FILTER);
  }

  set gray(value: boolean) {
    ColorUtil.setGray(this, value);
  }

  /** Only the behaviour: a disabled button swallows its taps in silence, and looks the same unless it is `gray`. */
  get enabled(): boolean {
    return this.gEnabled;
  }

  set enabled(value: boolean) {
    this.gEnabled = value;
  }

  /** Whether a badge is shown, or waits for the picture. */
  get hasBubble(): boolean {
    return this.#bubble !== null;
  }

  setBtnAssetByUrl(url: string): void {
    this.source = url;
  }

  /** Wraps the caption at this width. */
  setLabelWidth(width: number): void {
    this.gLabel.width = width;
  }

  /** Puts something on the button's face, where it follows the press feedback and may use edges and centres. */
  addChildInBtn<T extends Box>(child: T, props?: Props<T>): T {
    return this.gContainer.add(child, props);
  }

  removeChildFromBtn(child: Box): void {
    this.gContainer.removeChild(child);
  }

  /** Shows the badge at the top right corner. A count of 0 is a plain dot; colour 0 is red, any other yellow. */
  addBubble(offsetX = 0, offsetY = 0, count = 0, color = 0): void {
    this.#bubble = { offsetX, offsetY, count, color, shown: false };
    this.#placeBubble(this.width);
  }

  removeBubble(): void {
    this.#bubble = null;
    Badges.getInstance().hide(this);
  }

  /** `addBubble` or `removeBubble`, as the condition says. */
  setBubble(isShown: boolean, offsetX = 0, offsetY = 0): void {
    if (isShown) this.addBubble(offsetX, offsetY);
    else this.removeBubble();
  }

  /** Hears every tap before the callers do, also while the button is disabled. */
  protected tapped(): void {
    if (this.gEnabled && this.playClickSound) SoundUtil.playEffectSound(CLICK_SOUND);
  }

  protected override measure(): Size {
    const { width, height } = this.gImage.bitmap ?? this.gContainer.contentSize;
    return { width, height };
  }

  protected override arrange(width: number, height: number): void {
    const [x, y] = [Math.floor(width / 2), Math.floor(height / 2)];
    for (const part of [this.gContainer, this.gImage]) part.set({ x, y, anchorOffsetX: x, anchorOffsetY: y });
    for (const part of [this.gContainer, this.#touchArea]) part.set({ width, height });
    this.#placeBubble(width);
    super.arrange(width, height);
  }

  #placeBubble(width: number): void {
    const bubble = this.#bubble;
    if (!bubble || (this.source && !this.gImage.hasRes)) return;
    const [x, y] = [width + BUBBLE_X + bubble.offsetX, BUBBLE_Y + bubble.offsetY];
    if (bubble.shown) Badges.getInstance().move(this, x, y);
    else Badges.getInstance().show(this, x, y, bubble.count, bubble.color);
    bubble.shown = true;
  }

  #press(): void {
    if (!this.gEnabled) return;
    if (this.touchStyel === SimpleButtonTouchStyle.LIGHT) this.addFilter(SimpleButton.LIGHT_FILTER);
    else this.gContainer.scale = PRESSED_SCALE;
    // Heard on the way down, since the box under the lifted finger may stop the event.
    this.#pressListeners = [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE].map((type) =>
      stage.addEventListener(captured(type), this.#release, this),
    );
  }

  #release(): void {
    for (const listener of this.#pressListeners.splice(0)) listener.cancel();
    this.gContainer.scale = 1;
    this.removeFilter(SimpleButton.LIGHT_FILTER);
  }

  #onTap(touch: GameTouch): void {
    if (!this.gEnabled) touch.stopImmediatePropagation();
    this.tapped();
  }
}
