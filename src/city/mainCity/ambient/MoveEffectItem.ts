/*
 * Moves one effect between two points, a fixed share of the way per call of `step`, and swaps it
 * for another at each end. Figures come from a pool: `getItem` takes one, `setData` places it, and
 * `dispose` gives it back.
 */
import { Pool } from '#core/lib/Pool';
import type { Box, Point } from '#engine';
import { Effect } from '#ui/effect/Effect';
import type { Walk } from './placements';

/** One figure that walks to and fro along a straight path. */
export class MoveEffectItem {
  static readonly CACHE_POOL = new Pool(() => new MoveEffectItem());

  effect: Effect | undefined;
  private parentObj: Box | undefined;
  private walk: Walk | undefined;
  /** Steps from the start; counted whole, so that no rounding carries it past an end. */
  private stepsGone = 0;
  private direction: 1 | -1 = 1;

  static getItem(): MoveEffectItem {
    return MoveEffectItem.CACHE_POOL.take();
  }

  get forwardId(): number | undefined {
    return this.walk?.ids[0];
  }

  setData(parent: Box, walk: Walk): this {
    this.parentObj = parent;
    this.walk = walk;
    this.stepsGone = 0;
    this.turn(1, walk.ids[0], walk.start);
    return this;
  }

  /** The move of one frame. */
  step(): void {
    if (!this.walk) return;
    const { ids, start, end, steps } = this.walk;
    this.stepsGone += this.direction;
    const share = this.stepsGone / steps;
    // From x 100 to 300 in 100 steps, the first step gives 102; step 100 turns the figure exactly
    // at 300.
    if (share <= 0) this.turn(1, ids[0], start);
    else if (share >= 1) this.turn(-1, ids[1], end);
    else this.effect?.move(start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share);
  }

  reset(): void {
    this.effect?.reset();
    this.effect = undefined;
  }

  dispose(): void {
    this.reset();
    this.parentObj = this.walk = undefined;
    // Comes last, because the pool may hand the figure out again and it must hold no old effect or
    // walk by then.
    MoveEffectItem.CACHE_POOL.release(this);
  }

  private turn(direction: 1 | -1, effectId: number, { x, y }: Point): void {
    // Takes the old effect away first, since the field is about to lose its only reference here.
    this.reset();
    this.direction = direction;
    this.effect = Effect.createEffect(effectId).set({ scaleX: direction });
    if (this.parentObj) this.effect.showEffect(x, y, this.parentObj);
  }
}
