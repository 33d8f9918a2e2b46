import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Box, Ease, Shape, stopTweens, tween } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';

const BLINK_STEP_MS = 500;

class FlashRects extends Pool<FlashRect> {
  constructor() {
    super(() => new FlashRect());
  }
}

/** An outline that closes in on a rectangle, blinks and goes: how a tutorial points at something to read. */
export class FlashRect extends Shape {
  static get POOL(): Pool<FlashRect> {
    return singleton(FlashRects);
  }

  /** The frame goes back to the pool after `count` blinks, or when it leaves the stage. */
  static show(
    x: number,
    y: number,
    width: number,
    height: number,
    parent: Box,
    color: number = ColorUtil.ORANGE_NUM,
    lineWidth = 3,
    count = 1,
  ): FlashRect {
    const [halfWidth, halfHeight] = [Math.floor(width / 2), Math.floor(height / 2)];
    const frame = FlashRect.POOL.take().rect(-halfWidth, -halfHeight, width, height, {
      stroke: color,
      strokeWidth: lineWidth,
    });
    parent.add(frame, { x: x + halfWidth, y: y + halfHeight, alpha: 1, scaleX: 5, scaleY: 5 });
    const steps = tween(frame).to({ scaleX: 1, scaleY: 1 }, 1000, Ease.bounceOut).wait(BLINK_STEP_MS);
    for (let blink = 0; blink < count; blink++) {
      steps.to({ alpha: 0 }, BLINK_STEP_MS).to({ alpha: 1 }, BLINK_STEP_MS).wait(BLINK_STEP_MS);
    }
    steps.call(frame.release, frame);
    return frame;
  }

  constructor() {
    super();
    this.touchable = this.inLayout = false;
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.release, this);
  }

  private release(): void {
    stopTweens(this);
    this.clear().removeFromParent();
    FlashRect.POOL.release(this);
  }
}
