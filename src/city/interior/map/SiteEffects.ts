import type { Box, Timeout } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';

/** An effect at a point seen from a site's foot. A negative scale mirrors it. */
export type PlacedEffect = readonly [id: number, x: number, y: number, scale?: number];

const MAX_START_DELAY_MS = 500;

/** One layer of effects on a site. Whatever plays or waits in it ends when it leaves the stage. */
export class SiteEffects extends BaseContainer {
  private delays: Timeout[];

  play(effects: readonly PlacedEffect[]): void {
    for (const effect of effects) show(effect, this);
  }

  /** Starts each after a delay of its own, so that the workers do not move in step. */
  playStaggered(effects: readonly PlacedEffect[]): void {
    const start = (effect: PlacedEffect) =>
      this.startTimeout(Math.random() * MAX_START_DELAY_MS, () => show(effect, this));
    this.delays.push(...effects.map(start));
  }

  clear(): void {
    for (const timeout of this.delays.splice(0)) timeout.cancel();
    for (const child of [...this.children]) if (child instanceof Effect) child.reset();
  }

  protected override configUI(): void {
    this.delays = [];
    this.touchable = false;
  }

  protected override deActive(): void {
    this.clear();
  }
}

function show([id, x, y, scale = 1]: PlacedEffect, layer: Box): void {
  const effect = Effect.createEffect(id);
  effect.set({ customScaleX: scale, customScaleY: Math.abs(scale), needPlay: true }).showEffect(x, y, layer);
}
