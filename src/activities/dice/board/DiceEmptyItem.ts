import { Image } from '#core/lib/Image';
import { Box, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

/** It is gone by the next frame. */
export const FADE_MS = 0.5;
const FADED_SCALE = 1.4;
/** Nobody shall take the marker for a box to open. */
const FAINT = 0.35;

/** Marks a square without a box. Its point is that of the square. */
export class DiceEmptyItem extends BaseContainer {
  protected picture: Image;
  /** What fades when the figure gets there. */
  protected boxGroup: Box;

  /** Where the awards fly from: the top of the picture, on the board. */
  get flyHeight(): number {
    return Math.abs(this.y + this.picture.y);
  }

  fadeOut(): void {
    stopTweens(this.boxGroup);
    const faded = { scaleX: FADED_SCALE, scaleY: FADED_SCALE, alpha: 0 };
    this.startTween(this.boxGroup)
      .to(faded, FADE_MS)
      .call(() => this.removeFromParent());
  }

  /** Makes it whole again. */
  reset(): void {
    stopTweens(this.boxGroup);
    this.boxGroup.set({ scaleX: 1, scaleY: 1, alpha: 1 });
  }

  protected override configUI(): void {
    this.boxGroup = this.add(new Box());
    this.picture = this.boxGroup.add(new Image('diceSkin_json.box_0_png'), { x: -31, y: -30, alpha: FAINT });
  }
}
