import { LayerManager } from '#core/app/LayerManager';
import type { Box, ColorFilter } from '#engine';

interface Tint {
  readonly sign: string;
  readonly transform: ColorFilter;
  /** In ms; `Infinity` until it is removed. */
  timeLeft: number;
}

/** The tints that lie on a body, of which only the newest shows. */
export class LivethingFilterCtrl {
  private tints: Tint[] = [];
  private isDirty = false;

  constructor(private readonly views: readonly Box[]) {}

  /** Takes the place of any tint with that sign. `time` is in ms at any play rate; 0 means until it is removed. */
  addColorTransform(sign: string, transform: ColorFilter, time = 0): void {
    this.removeColorTransform(sign);
    this.tints.push({ sign, transform, timeLeft: time || Infinity });
  }

  removeColorTransform(sign: string): void {
    this.tints = this.tints.filter((tint) => tint.sign !== sign);
    this.isDirty = true;
  }

  update(): void {
    for (const tint of this.tints) {
      tint.timeLeft -= LayerManager.frameTime;
      if (tint.timeLeft <= 0) this.removeColorTransform(tint.sign);
    }
    if (this.isDirty) this.redraw();
  }

  reset(): void {
    this.tints = [];
    this.redraw();
  }

  private redraw(): void {
    this.isDirty = false;
    const transform = this.tints.at(-1)?.transform;
    for (const view of this.views) if (view.filters[0] !== transform) view.filters = transform ? [transform] : null;
  }
}
