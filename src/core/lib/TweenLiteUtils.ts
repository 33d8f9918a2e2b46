import { type Box, ColorFilter, stopTweens, tween } from '#engine';

const FLASH = new ColorFilter([1, 0, 0, 0, 40, 0, 1, 0, 0, 60, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0]);
const BRIGHT = ColorFilter.brightness(1.2);
const DIM = ColorFilter.brightness(0.8);
const PULSE_STEP_MS = 700;

/** Highlights by colour filter. Each replaces all tweens and filters of its target. */
export class TweenLiteUtils {
  /** Flashes the target for `ms`. The callback needs its owner: without one it is not called. */
  static lighting<A extends unknown[]>(
    target: Box,
    ms = 400,
    callback?: ((...args: A) => void) | null,
    args?: A | null,
    owner?: unknown,
  ): void {
    stopTweens(target);
    target.filters = [FLASH];
    const flash = tween(target).to({ filters: [] }, ms);
    if (callback && owner) flash.call(() => Reflect.apply(callback, owner, args ?? []));
  }

  /** Pulses the target until `removeBrightTween`. */
  static addBrightTween(target: Box): void {
    stopTweens(target);
    target.filters = [BRIGHT];
    tween(target, { loop: true })
      .to({ filters: [] }, PULSE_STEP_MS)
      .to({ filters: [DIM] }, PULSE_STEP_MS);
  }

  static removeBrightTween(target: Box): void {
    stopTweens(target);
    target.filters = [];
  }
}
