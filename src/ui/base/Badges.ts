import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import type { Box } from '#engine';
import { ThingTipIcon } from './ThingTipIcon';

/**
 * Which box wears which badge. Views go through `ThingTipManager`; this half stands apart so that buttons, and with
 * them the loader, do not depend on the features that its flags ask.
 */
export class Badges {
  /** Weak, since most views are dropped with their badges still on. */
  private readonly worn = new WeakMap<Box, ThingTipIcon>();
  private readonly pool = new Pool(() => new ThingTipIcon());

  static getInstance(): Badges {
    return singleton(Badges);
  }

  show(target: Box, x: number, y: number, num: number, color: number): void {
    const badge = this.worn.get(target) ?? this.pool.take();
    this.worn.set(target, badge);
    badge.show(num, color);
    target.add(badge, { x, y, visible: true });
  }

  hide(target: Box): void {
    const badge = this.worn.get(target);
    if (!badge) return;
    this.worn.delete(target);
    badge.removeFromParent();
    this.pool.release(badge);
  }

  move(target: Box, x: number, y: number): void {
    this.worn.get(target)?.move(x, y);
  }
}
