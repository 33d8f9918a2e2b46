import { clock, type Timeout } from '#engine';
import type { SimpleButton } from './SimpleButton';

/**
 * Greys a button for some seconds and counts them down in its place. It runs on while the button is off the stage.
 * Taps still arrive: ask for `left` first.
 */
export class ButtonCoolDown {
  private endTime = 0;
  private ownLook: { source: string; label: string } | undefined;
  private ticks: Timeout | undefined;

  /** `lockedSource` is the button's picture meanwhile, unless it keeps its own. */
  constructor(
    private readonly button: SimpleButton,
    private readonly lockedSource?: string,
  ) {}

  /** Whole seconds; 0 when the button may be used. */
  get left(): number {
    return Math.max(0, Math.ceil((this.endTime - clock.now) / 1000));
  }

  start(seconds: number): void {
    const { source, label } = this.button;
    this.ownLook ??= { source, label };
    this.endTime = clock.now + 1000 * seconds;
    this.ticks?.cancel();
    this.ticks = clock.setInterval(() => this.draw(), 1000);
    this.draw();
  }

  private draw(): void {
    const { button, left, ownLook } = this;
    if (left > 0) {
      button.set({ label: `${left}s`, source: this.lockedSource ?? button.source, gray: true });
      return;
    }
    this.ticks?.cancel();
    button.set({ ...ownLook, gray: false });
    this.ownLook = undefined;
  }
}
