import type { Box } from '../display/Box';
import { type EventType, GameEvent } from '../events/GameEvent';
import type { Point } from '../geometry/Point';

const touchType = (name: string) => name as EventType<GameTouch>;

/** What a finger (or the mouse) did. It is raised on the box under the finger and bubbles up to the stage. */
export class GameTouch extends GameEvent {
  static readonly BEGIN = touchType('touchBegin');
  /** Only while the finger is down. Listen on the stage to follow a drag. */
  static readonly MOVE = touchType('touchMove');
  /** On the box under the finger when it lifts, wherever it began. */
  static readonly END = touchType('touchEnd');
  /** After `END`, when the finger lifts where it began. */
  static readonly TAP = touchType('touchTap');
  /** After `END`, on the box where the finger began, when it lifts elsewhere. */
  static readonly RELEASE_OUTSIDE = touchType('touchReleaseOutside');
  /** On the box where the finger began, when the touch can no longer be a tap: a list scrolls, a call comes in. */
  static readonly CANCEL = touchType('touchCancel');

  declare target: Box;
  declare currentTarget: Box;

  /** Hand one to `dispatchEvent` to make up a touch for one box. */
  constructor(
    type: EventType<GameTouch>,
    readonly stageX: number,
    readonly stageY: number,
    readonly touchId = 0,
    bubbles = true,
  ) {
    super(type, undefined, bubbles);
  }

  /** The finger's place in the space of the box whose listener is being called. */
  get local(): Point {
    return this.currentTarget.stageToLocal(this.stageX, this.stageY);
  }
}
