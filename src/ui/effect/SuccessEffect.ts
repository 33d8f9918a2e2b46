import { type Box, clock, type Timeout } from '#engine';
import { Effect } from './Effect';

const PETAL_EFFECT = 5032;
const PETAL_SCALES = [
  [1, 1],
  [-1, 1],
  [-1, -1],
  [1, -1],
];
const TEXT_DELAY_MS = 34;

/** A burst of success: one effect mirrored into a flower of four, and a moment later a text effect. */
export class SuccessEffect {
  private timeout: Timeout | undefined;
  private text: Effect | undefined;

  /** `type` is the effect id of the text. */
  private constructor(readonly type: number) {}

  static createByType(type: number): SuccessEffect {
    return new SuccessEffect(type);
  }

  /** Plays the burst at a point of `parent`, at that child index or on top. It ends by itself. */
  static showEffect(type: number, x: number, y: number, parent: Box, index = -1): SuccessEffect {
    const burst = SuccessEffect.createByType(type);
    burst.showEffect(x, y, parent, index);
    return burst;
  }

  showEffect(x: number, y: number, parent: Box, index = -1): void {
    this.reset();
    for (const [scaleX, scaleY] of PETAL_SCALES) {
      Effect.createEffect(PETAL_EFFECT).set({ scaleX, scaleY }).showEffect(x, y, parent, index);
    }
    this.timeout = clock.setTimeout(() => {
      this.text = Effect.createEffect(this.type);
      this.text.showEffect(x, y, parent, index);
    }, TEXT_DELAY_MS);
  }

  /** Ends the text, also one that is yet to come. The flower plays out. */
  reset(): void {
    this.timeout?.cancel();
    this.text?.reset();
    this.timeout = this.text = undefined;
  }
}
