import { LayerManager } from '#core/app/LayerManager';
import { type Box, Ease, Picture, type Point, stage, tween } from '#engine';
import { MoveMotionUtil } from './MoveMotionUtil';

const LIFT_MS = 300;
const LIFT_SCALE = 1.2;
const FLIGHT_MS = 700;
const LANDING_SCALE = 0.4;
/** How far above the higher end the curve's control point lies. */
const ARC_HEIGHT = 160;

/** Flights of item icons across the screen. */
export class IconFlyUtils {
  /** Set by the HUD, which owns the button. While there is none, icons fly to the lower right corner. */
  static findBagButton: (() => Box | undefined) | undefined;

  /** Flies a copy of an item cell's icon to the bag button, in one second. The cell may be hidden or reused at once. */
  static propsGridToBag({ icon }: { readonly icon: Picture }): void {
    if (!icon.source) return;
    const { width, height, center } = icon.getStageRect();
    const copy = LayerManager.msgLayer.add(new Picture(icon.source), { width, height, centered: true, ...center });
    tween(copy)
      .to({ scale: LIFT_SCALE }, LIFT_MS, Ease.backOut)
      .call(() => {
        // Asked for only now: the HUD often comes back in the same moment as the flight begins.
        const end = bagPoint();
        const control = { x: (center.x + end.x) / 2, y: Math.min(center.y, end.y) - ARC_HEIGHT };
        tween(copy).to({ scale: LANDING_SCALE }, FLIGHT_MS, Ease.quadIn);
        MoveMotionUtil.moveToBezier(copy, end, control, null, undefined, undefined, FLIGHT_MS);
      });
  }
}

function bagPoint(): Point {
  const button = IconFlyUtils.findBagButton?.();
  return button?.onStage ? button.getStageRect().center : { x: stage.width, y: stage.height };
}
