import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const HALF_TURN_MS = 250;

/** A card that turns over and back when its offer is drawn anew. It needs a width. */
export class FlipCardBase extends BaseContainer {
  /** Where it lay when it began to turn. */
  private homeX: number | undefined;

  flip(): void {
    this.lieFlat();
    const { x, width } = this;
    this.homeX = x;
    this.startTween(this)
      .to({ scaleX: -1, x: x + width }, HALF_TURN_MS)
      .to({ scaleX: 1, x }, HALF_TURN_MS);
  }

  protected override deActive(): void {
    this.lieFlat();
  }

  private lieFlat(): void {
    stopTweens(this);
    this.set({ x: this.homeX ?? this.x, scaleX: 1 });
    this.homeX = undefined;
  }
}
