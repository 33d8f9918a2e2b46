/*
 * Lays out the pictures of a progress bar and keeps them in step with `share`. The constructor
 * puts this container where the outer picture stood and moves the pictures into it. From then on
 * `draw` derives every length from `fullLength`, and `arrange` calls it again whenever the layout
 * is done. The preview and the end effect depend on the stage: `active` starts them, `deActive`
 * takes them away. Writing `share` moves nothing until the next `draw`.
 */
import { type Box, Rect, type Size, type Tween } from '#engine';
import { BaseContainer } from '../base/BaseContainer';
import { Effect } from '../effect/Effect';
import { Label } from './Label';
import { ProgressBarType } from './ProgressBarConst';

const END_EFFECT = 10018;
const BLINK_MS = 800;

/**
 * The pictures of a progress bar: bar, background, label, preview and end effect. It goes by shares of the full length,
 * since the pictures may get their sizes at any time.
 */
export abstract class ProgressBarFace extends BaseContainer {
  protected label: Label | undefined;
  /** How much of the bar is shown, 0 to 1. */
  protected share: number;
  /**
   * Undefined while no preview is shown; the end effect then goes by `share`.
   */
  private previewShare: number | undefined;
  private preview: Box | undefined;
  private blinking: Tween | undefined;
  /**
   * The wish outlasts a time off the stage, while the effect itself does not.
   */
  private wantsEffect: boolean;
  private effect: Effect | undefined;
  /** The bar picture's first known width, which is the full length where there is no background. */
  private ownLength: number;

  protected constructor(
    private readonly bar: Box,
    private readonly background: Box | null,
    hasLabel: boolean,
    private readonly barType: ProgressBarType,
    private readonly direction: 1 | -1,
  ) {
    super();
    this.share = this.ownLength = 0;
    this.touchable = false;
    const outer = background ?? bar;
    // Taken before the pictures move, since both are still placed in their old parent here.
    const offset = { x: bar.x - outer.x, y: bar.y - outer.y };
    this.takePlaceOf(outer);
    if (background) this.add(background, { x: 0, y: 0 });
    bar.clearLayout();
    this.add(bar, offset);
    // A mirrored bar grows to the left from its `x`.
    if (direction < 0) bar.scaleX = -Math.abs(bar.scaleX);
    if (hasLabel)
      this.label = this.add(new Label(), { size: 20, textAlign: 'center', wordWrap: false, inLayout: false });
    // The text lies over both the light bar and the dark background.
    this.label?.set({ ...Label.OUTLINED, bold: true, textColor: 0xffffff });
  }

  /** Whether a light plays at the bar's end. */
  set showEffect(value: boolean) {
    this.wantsEffect = value;
    this.updateEffect();
  }

  set textColor(value: number) {
    if (this.label) this.label.textColor = value;
  }

  /** Gives the picture that `setPreValue` shows behind the bar. */
  setPreBarStyle(image: Box): void {
    this.hidePreview();
    this.preview = image.set({ inLayout: false, scaleX: this.direction });
    image.removeFromParent();
  }

  protected override active(): void {
    this.updateEffect();
    this.blink();
  }

  /**
   * The preview is forgotten here, so it does not come back with the stage by itself.
   */
  protected override deActive(): void {
    this.hidePreview();
    this.updateEffect();
  }

  /**
   * Without a background the bar's own width shrinks with `share`, so the full length is reported
   * instead.
   */
  protected override measure(): Size {
    return this.background ? super.measure() : { width: this.fullLength, height: this.bar.height };
  }

  protected override arrange(): void {
    this.draw();
  }

  protected showPreview(share: number): void {
    if (!this.preview) return;
    this.previewShare = share;
    // At the bar's index, the preview lies directly beneath it.
    this.addChildAt(this.preview, this.getChildIndex(this.bar));
    this.blink();
    this.draw();
  }

  protected hidePreview(): void {
    this.previewShare = undefined;
    this.blinking?.cancel();
    this.preview?.removeFromParent();
    this.draw();
  }

  protected draw(): void {
    // `fullLength` has to be read before the bar's width is written, because without a background
    // it is learned from that width.
    const { bar, fullLength, direction } = this;
    const length = fullLength * this.share;
    // A masked bar keeps its size. A stretched one without a background is left alone until its
    // length is known: a width of 0 written now would hide the picture's own.
    if (this.barType === ProgressBarType.MASK) bar.mask = new Rect(0, 0, length, bar.height);
    else if (this.background || fullLength > 0) bar.width = length;
    const { x, y, height } = bar;
    this.label?.set({
      x: direction > 0 ? x : x - fullLength,
      y: y + Math.floor((height - this.label.size) / 2),
      width: fullLength,
    });
    // While a preview is shown, the effect sits at the preview's end, not at the bar's.
    const reach = fullLength * (this.previewShare ?? this.share);
    this.preview?.set({ x, y, width: reach, height });
    const fullHeight = (this.background ?? bar).height;
    // Up to a height of 16 the effect keeps its scale. Above that it grows towards 2: a height of
    // 20 gives 2 - 0.8 = 1.2, and 40 gives 1.6.
    this.effect?.set({
      x: x + direction * (reach - 2),
      y: y + fullHeight / 2,
      scaleX: direction,
      scaleY: fullHeight > 16 ? 2 - Math.floor(160 / fullHeight) / 10 : 1,
    });
  }

  private get fullLength(): number {
    const { background, bar } = this;
    if (!background) {
      // Keeps the first width other than 0, as later ones are already shortened by `draw`.
      this.ownLength ||= bar.width;
      return this.ownLength;
    }
    // A mirrored bar on an unmirrored background starts from the background's right edge.
    const startEdge = this.direction < 0 && background.scaleX > 0 ? background.width : 0;
    // The gap at the bar's start is assumed at its end too. A background 200 wide with the bar at
    // 10 gives 180, and so does a mirrored bar at 190. The bound of 0 covers a background that has
    // no width yet.
    return Math.max(background.width - 2 * this.direction * (bar.x - startEdge), 0);
  }

  /**
   * Takes over position, constraints and child index. The picture loses its own constraints, which
   * would otherwise apply a second time inside this container.
   */
  private takePlaceOf(picture: Box): void {
    const { x, y, left, right, top, bottom, horizontalCenter, verticalCenter, parent } = picture;
    Object.assign(this, { x, y, left, right, top, bottom, horizontalCenter, verticalCenter });
    picture.clearLayout();
    parent?.addChildAt(this, parent.getChildIndex(picture));
  }

  private blink(): void {
    // A preview asked for off the stage starts to blink in `active`.
    if (!this.onStage || !this.preview || this.previewShare === undefined) return;
    this.blinking = this.startTween(this.preview, { loop: true })
      .set({ alpha: 1 })
      .to({ alpha: 0.5 }, BLINK_MS)
      .to({ alpha: 1 }, BLINK_MS);
  }

  /**
   * May be called at any time: an effect that already plays is kept, not started again.
   */
  private updateEffect(): void {
    if (!this.wantsEffect || !this.onStage) {
      this.effect?.reset();
      this.effect = undefined;
    } else if (!this.effect) {
      this.effect = Effect.createEffect(END_EFFECT);
      this.effect.showEffect(0, 0, this, this.getChildIndex(this.bar) + 1);
      this.draw();
    }
  }
}
