import { stage } from '../display/Stage';
import type { Listener } from '../events/Emitter';
import { captured } from '../events/GameEvent';
import type { Point } from '../geometry/Point';
import { clock } from '../time/Clock';
import { TAP_SLOP } from '../touch/Fingers';
import { GameTouch } from '../touch/GameTouch';
import type { Scroller } from './Scroller';

/** The speed of a throw is that of the finger in its last moments. */
const SPEED_WINDOW_MS = 100;
const STILL: Point = { x: 0, y: 0 };

/** One finger on one or more nested scrollers. Once it has a direction, the innermost that scrolls that way gets it. */
export class ScrollGesture {
  private static readonly byFinger = new Map<number, ScrollGesture>();

  /** The finger stopped a throw, which is all it means. */
  spoilsTap = false;
  /** The outermost first. */
  private scrollers: Scroller[] = [];
  private dragged: Scroller | undefined;
  /** The stage point up to which the finger's way has been used. */
  private anchor: Point;
  private trail: (Point & { time: number })[] = [];
  private readonly listeners: Listener[];

  private constructor(
    private readonly touchId: number,
    start: Point,
  ) {
    this.anchor = start;
    this.record(start);
    this.listeners = [
      stage.addEventListener(captured(GameTouch.MOVE), this.onMove, this),
      stage.addEventListener(captured(GameTouch.END), this.onEnd, this),
    ];
  }

  /** Enters a scroller for the finger that has just come down on it. */
  static join(scroller: Scroller, { touchId, stageX, stageY }: GameTouch): ScrollGesture {
    const gesture = ScrollGesture.byFinger.get(touchId) ?? new ScrollGesture(touchId, { x: stageX, y: stageY });
    ScrollGesture.byFinger.set(touchId, gesture);
    gesture.scrollers.push(scroller);
    return gesture;
  }

  /** Whether this finger is the one that moves the scroller. */
  drags(scroller: Scroller): boolean {
    return this.dragged === scroller;
  }

  leave(scroller: Scroller): void {
    this.scrollers = this.scrollers.filter((it) => it !== scroller);
    if (this.scrollers.length > 0) return;
    for (const listener of this.listeners) listener.cancel();
    this.dragged = undefined;
    ScrollGesture.byFinger.delete(this.touchId);
  }

  private onMove({ touchId, stageX, stageY }: GameTouch): void {
    if (touchId !== this.touchId) return;
    const point = { x: stageX, y: stageY };
    const free = this.scrollers.filter((it) => it._isFreeFor(this));
    if (free.length === 0) {
      // Should its turn come, the finger starts from here instead of making the content jump.
      this.anchor = point;
      this.trail = [];
      return;
    }
    this.record(point);
    if (!this.dragged) this.choose(free, point);
    if (!this.dragged) return;
    const from = this.anchor;
    this.anchor = point;
    this.dragged._drag(way(this.dragged, from, point));
  }

  private choose(free: Scroller[], point: Point): void {
    const [x, y] = [Math.abs(point.x - this.anchor.x), Math.abs(point.y - this.anchor.y)];
    const sideways = x > TAP_SLOP ? free.findLast((it) => it._h.scrolls) : undefined;
    const upright = y > TAP_SLOP ? free.findLast((it) => it._v.scrolls) : undefined;
    this.dragged = x > y ? (sideways ?? upright) : (upright ?? sideways);
    if (!this.dragged) return;
    for (const other of this.scrollers) if (other !== this.dragged) other._release(this, STILL);
    stage.fingers.cancelTap(this.touchId);
  }

  private onEnd({ touchId, stageX, stageY }: GameTouch): void {
    if (touchId !== this.touchId) return;
    this.record({ x: stageX, y: stageY });
    for (const scroller of this.scrollers)
      scroller._release(this, this.drags(scroller) ? this.speedIn(scroller) : STILL);
    // Only now, so that what lies below never hears `CANCEL` before `BEGIN`.
    if (this.spoilsTap) stage.fingers.cancelTap(touchId);
  }

  private record(point: Point): void {
    const time = clock.now;
    this.trail = [...this.trail.filter((it) => time - it.time <= SPEED_WINDOW_MS), { ...point, time }];
  }

  private speedIn(scroller: Scroller): Point {
    const [first, last] = [this.trail[0], this.trail[this.trail.length - 1]];
    const ms = last.time - first.time;
    const { x, y } = way(scroller, first, last);
    return ms > 0 ? { x: x / ms, y: y / ms } : STILL;
  }
}

/** From one stage point to another, in the pixels of a scroller that may be scaled. */
function way(scroller: Scroller, from: Point, to: Point): Point {
  const start = scroller.stageToLocal(from.x, from.y);
  const end = scroller.stageToLocal(to.x, to.y);
  return { x: end.x - start.x, y: end.y - start.y };
}
