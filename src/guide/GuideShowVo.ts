import type { Box, Point, Size } from '#engine';

/** Where the mark of a step goes: an arrow by the way it points, a speech bubble by its corner. */
export enum ArrowDir {
  NONE,
  UP,
  DOWN,
  LEFT,
  RIGHT,
  RIGHT_UP,
  LEFT_UP,
  RIGHT_DOWN,
  LEFT_DOWN,
}

/** The hole of a mask; `x` and `y` are its centre. */
export type GuideHole = Point & Size;

/** One step of a tutorial, as `SHOW_GUIDE` carries it. `GuideUtil` makes one from a control. */
export interface GuideShowVo {
  /** On the stage, or in `thisParent` when that is given. */
  rect: GuideHole;
  /** Where the hole is now, asked every frame; nothing once its control is gone. Without it the hole stands still. */
  measure?: () => GuideHole | null;
  arrowDir?: ArrowDir;
  /** Every touch outside the hole is blocked. */
  lockView?: boolean;
  /** With `lockView`: a touch in the hole reaches the control. Without, it ends the mask and calls `touchCB`. */
  usePixelHit?: boolean;
  /** Marked-up text for a bubble in place of the arrow; it needs a corner, `LEFT` or `RIGHT`. */
  showMsg?: string;
  /** Takes the mask in place of the guide layer; it must be on the stage. */
  thisParent?: Box;
  touchCB?(...args: unknown[]): void;
  touchCBThisObj?: unknown;
  touchCBParme?: unknown[];
}
