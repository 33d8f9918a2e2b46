import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import type { Timeout } from '#engine';
import { BaseContainer } from '../base/BaseContainer';

/** A short row of arrows that flow to the right while it is on the stage; mirror it for the other way. */
export class RollArrow extends BaseContainer {
  static readonly CACHE_POOL = new Pool(() => new RollArrow());

  private arrows: Image[];
  private gGap: number;
  private gDelay: number;
  private pendingStep: Timeout | undefined;

  /** Give it back with `dispose`. */
  static getRollArrow(): RollArrow {
    return RollArrow.CACHE_POOL.take();
  }

  /** `delay` is the milliseconds between two steps; the sheet has the pictures `arrow_1` and on. */
  setParam(count = 3, delay = 300, gap = 12, sheet = 'biWu'): void {
    if (!sheet) return;
    this.gDelay = delay;
    this.gGap = gap;
    this.clear();
    this.arrows = Array.from({ length: count }, (_, i) =>
      this.add(new Image(`${sheet}_json.arrow_${i + 1}_png`), { name: `arrowItem_${i + 1}` }),
    );
    this.flow(1);
  }

  override dispose(): void {
    this.removeFromParent();
    this.clear();
    this.resetLook();
    RollArrow.CACHE_POOL.release(this);
  }

  protected override configUI(): void {
    this.arrows = [];
  }

  protected override active(): void {
    this.flow(1);
  }

  private clear(): void {
    for (const arrow of this.arrows.splice(0)) arrow.removeFromParent();
  }

  /** Stands every arrow `steps` places right of its own; who falls off the end comes in at the left. */
  private flow(steps: number): void {
    const count = this.arrows.length;
    for (const [index, arrow] of this.arrows.entries()) arrow.x = ((index + steps) % count) * this.gGap;
    this.pendingStep?.cancel();
    if (this.onStage && count > 0) this.pendingStep = this.startTimeout(this.gDelay, () => this.flow(steps + 1));
  }
}
