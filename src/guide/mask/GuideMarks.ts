/*
 * Puts either the arrow or the speech bubble at a point of a mask's hole. Choosing the mark also
 * fixes the spot it belongs to, and pointing turns that spot into a position, so setData has to
 * come before pointAt; after that pointAt alone is enough while the hole moves.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { ArrowDir, type GuideHole } from '../GuideShowVo';
import { GuideArrow } from './GuideArrow';
import { type BubbleDir, GuideTipsArrow } from './GuideTipsArrow';

/** A point of the hole: -1 to 1 from edge to edge. */
type Spot = readonly [x: number, y: number];

/**
 * The arrow stands on the side it points away from: LEFT turns it by 90 degrees and puts its tip
 * on the right edge.
 */
const ARROWS: Partial<Record<ArrowDir, [rotation: number, Spot]>> = {
  [ArrowDir.DOWN]: [0, [0, -1]],
  [ArrowDir.LEFT]: [90, [1, 0]],
  [ArrowDir.UP]: [180, [0, 1]],
  [ArrowDir.RIGHT]: [270, [-1, 0]],
};

const BUBBLES: Partial<Record<ArrowDir, [BubbleDir, Spot]>> = {
  [ArrowDir.RIGHT_DOWN]: [ArrowDir.RIGHT_DOWN, [0, 1]],
  [ArrowDir.LEFT_DOWN]: [ArrowDir.LEFT_DOWN, [0, 1]],
  [ArrowDir.RIGHT_UP]: [ArrowDir.RIGHT_UP, [0, -1]],
  [ArrowDir.LEFT_UP]: [ArrowDir.LEFT_UP, [0, -1]],
  [ArrowDir.RIGHT]: [ArrowDir.RIGHT_UP, [0, 0]],
  [ArrowDir.LEFT]: [ArrowDir.LEFT_UP, [0, 0]],
};

/** What points at the hole of a mask: the arrow, or the speech bubble. */
export class GuideMarks extends BaseContainer {
  private arrow: GuideArrow;
  private bubble: GuideTipsArrow;
  private spot: Spot;

  protected override configUI(): void {
    this.touchable = false;
    this.arrow = new GuideArrow();
    this.bubble = new GuideTipsArrow();
  }

  /**
   * DOWN and UP have no bubble, so a message given with them is dropped and the bare arrow shows.
   */
  setData(direction = ArrowDir.NONE, message = ''): void {
    this.removeChildren();
    const bubble = message ? BUBBLES[direction] : undefined;
    const arrow = ARROWS[direction];
    this.spot = (bubble ?? arrow)?.[1] ?? [0, 0];
    if (bubble) this.add(this.bubble).setData(message, bubble[0]);
    else if (arrow) this.add(this.arrow, { rotation: arrow[0] });
  }

  /**
   * The hole's x and y are its centre: at x 640 and width 160, spot 1 is 640 + 80 = 720, the right
   * edge.
   */
  pointAt({ x, y, width, height }: GuideHole): void {
    this.move(x + (this.spot[0] * width) / 2, y + (this.spot[1] * height) / 2);
  }
}
