import { type Box, eventType, type Tween } from '#engine';
import { ProgressBarType, ProgressLabelType } from './ProgressBarConst';
import { ProgressBarFace } from './ProgressBarFace';

export { ProgressBarType, ProgressLabelType };

const RUN_MS = 400;
/** How long a lit bar stays full, in timer ticks. */
const LIGHT_TICKS = 0.6;

/**
 * Makes a progress bar of a bar picture and its background, and takes their place in their parent. Pictures without a
 * parent do as well: add the progress bar then.
 */
export class UIProgressBar extends ProgressBarFace {
  /** An animated change has ended. */
  static readonly PROPGRESS_COMPLETE = eventType('PROPGRESS_COMPLETE');

  private word: string;
  /** What is shown now. */
  private shown: number;
  private total: number;
  /** What was last asked for, which is shown once all motion has ended. */
  private goal: { requested: number; value: number; total: number };
  private motion: Tween | undefined;
  private isMoving: boolean;

  /** The bar lies as far from both ends of the background. With direction -1 its `x` is its right end. */
  constructor(
    bar: Box,
    background: Box | null = null,
    private readonly labelType = ProgressLabelType.NONE,
    barType = ProgressBarType.STRETCH,
    direction: 1 | -1 = 1,
  ) {
    super(bar, background, labelType !== ProgressLabelType.NONE, barType, direction);
    this.word = '';
    this.goal = { requested: 0, value: 0, total: 0 };
    this.showGoal();
  }

  /** The value shown now, also in the middle of an animation. */
  get current(): number {
    return this.shown;
  }

  /**
   * Shows `current` of `total`. With `tween` a rise takes `ms`, and with `forceTween` a fall too. `fullRun` is for a
   * level-up: the bar runs full, stays so for a moment with `light`, and rises again from 0.
   */
  setValue(
    current: number,
    total: number,
    tween = false,
    forceTween = false,
    fullRun = false,
    light = false,
    ms = RUN_MS,
  ): void {
    this.hidePreview();
    const [requested, newTotal] = [Math.max(current || 0, 0), Math.max(total || 0, 0)];
    if (requested === this.goal.requested && newTotal === this.goal.total) return;
    this.stopMotion();
    this.goal = { requested, value: Math.min(requested, newTotal), total: newTotal };
    if (fullRun) this.runFull(light);
    else if (tween && (forceTween || this.share < this.goalShare)) this.runToGoal(ms);
    else this.showGoal();
  }

  /** Shows `current` at once, and blinking behind it how far `gain` would take it. Needs `setPreBarStyle`. */
  setPreValue(current: number, total: number, gain: number): void {
    this.setValue(current, total);
    this.settle();
    if (gain > 0 && total > 0) this.showPreview(Math.min((this.shown + gain) / total, 1));
  }

  /** Sets what the label says before the value. */
  setWord(word: string): void {
    this.word = word;
    this.writeLabel();
  }

  /** Writes a text in place of the value, until the value changes. */
  setLabelWord(text: string): void {
    if (this.label) this.label.text = text;
  }

  protected override deActive(): void {
    super.deActive();
    // Or it would come back half-way, and take the same value for shown already.
    this.settle();
  }

  private get goalShare(): number {
    return this.goal.total > 0 ? this.goal.value / this.goal.total : 0;
  }

  private runFull(light: boolean): void {
    const rest = this.total - this.shown;
    this.runTo(1, (rest / (this.goal.value + rest) || 0) * RUN_MS, () => {
      if (light) this.startTimer(LIGHT_TICKS, this.runFromEmpty);
      else this.runFromEmpty();
    });
  }

  private runFromEmpty(): void {
    const { value, total } = this.goal;
    const totalBefore = this.total;
    this.stopMotion();
    this.total = total;
    this.show(0);
    if (value === 0) this.complete();
    else this.runToGoal((value / (value + totalBefore)) * RUN_MS);
  }

  private runToGoal(ms: number): void {
    this.total = this.goal.total;
    this.runTo(this.goalShare, ms, () => this.complete());
  }

  private runTo(share: number, ms: number, then: () => void): void {
    const state = { share: this.share };
    this.isMoving = true;
    this.motion = this.startTween(state, { onChange: () => this.show(state.share) })
      .to({ share }, ms)
      .call(then);
  }

  private complete(): void {
    this.settle();
    this.emit(UIProgressBar.PROPGRESS_COMPLETE);
  }

  /** Jumps to the end of any motion. */
  private settle(): void {
    if (!this.isMoving) return;
    this.stopMotion();
    this.showGoal();
  }

  private stopMotion(): void {
    this.isMoving = false;
    this.motion?.cancel();
    this.stopTimer(this.runFromEmpty);
  }

  private showGoal(): void {
    this.total = this.goal.total;
    this.show(this.goalShare, this.goal.value);
  }

  private show(share: number, value = share * this.total): void {
    this.share = share;
    this.shown = value;
    this.draw();
    this.writeLabel();
  }

  private writeLabel(): void {
    this.setLabelWord(this.word + this.valueText());
  }

  private valueText(): string {
    const { shown, total } = this;
    switch (this.labelType) {
      case ProgressLabelType.FRACTION:
        return `${Math.round(shown)}/${Math.floor(total)}`;
      case ProgressLabelType.PERCENT:
        return `${total > 0 ? Math.min(Math.ceil((shown * 100) / total), 100) : 0}%`;
      case ProgressLabelType.REQUESTED:
        return `${Math.round(this.goal.requested)}/${Math.floor(total)}`;
      default:
        return String(Math.round(shown));
    }
  }
}
