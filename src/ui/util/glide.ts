import { type Scroller, stopTweens, type Tween, tween } from '#engine';

/**
 * Scrolls a map to a position, in a time that grows with the way up to `maxMs`; a glide or throw under way ends.
 * The caller clamps the position, and hands the tween to `whileActive`.
 */
export function glide(scroller: Scroller, scrollH: number, scrollV: number, maxMs = 1000): Tween<Scroller> {
  scroller.stopAnimation();
  stopTweens(scroller);
  const distance = Math.max(Math.abs(scrollH - scroller.scrollH), Math.abs(scrollV - scroller.scrollV));
  return tween(scroller).to({ scrollH, scrollV }, Math.min(300 + 50 * Math.ceil(distance / 200), maxMs));
}
