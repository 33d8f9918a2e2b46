import type { Box } from '../display/Box';
import type { EventType } from '../events/GameEvent';
import { distance, type Point } from '../geometry/Point';
import { settleLayout } from '../layout/layoutQueue';
import { GameTouch } from './GameTouch';

/** How far a finger may slip, in stage pixels, and still mean the place where it began. */
export const TAP_SLOP = 10;

interface Finger {
  /** The box it began on and that box's ancestors at that time. */
  path: Box[];
  start: Point;
  last: Point;
  cancelled: boolean;
}

/** Turns fingers at stage points into touch events. The page's pointers come in here, and so can made-up ones. */
export class Fingers {
  private readonly fingers = new Map<number, Finger>();

  constructor(private readonly root: Box) {}

  /** The box that a touch at this point would go to; the stage itself when there is none. */
  targetAt(x: number, y: number): Box {
    settleLayout();
    return this.root._targetAt(x, y) ?? this.root;
  }

  press(x: number, y: number, touchId = 0): void {
    this.abort(touchId);
    const target = this.targetAt(x, y);
    const finger = { path: target._path(), start: { x, y }, last: { x, y }, cancelled: false };
    this.fingers.set(touchId, finger);
    this.raise(target, GameTouch.BEGIN, finger, touchId);
  }

  move(x: number, y: number, touchId = 0): void {
    const finger = this.fingers.get(touchId);
    if (!finger || (finger.last.x === x && finger.last.y === y)) return;
    finger.last = { x, y };
    this.raise(this.targetAt(x, y), GameTouch.MOVE, finger, touchId);
  }

  release(x: number, y: number, touchId = 0): void {
    const finger = this.fingers.get(touchId);
    if (!finger) return;
    finger.last = { x, y };
    const target = this.targetAt(x, y);
    const tapped = this.tappedBox(finger, target);
    this.raise(target, GameTouch.END, finger, touchId);
    this.fingers.delete(touchId);
    if (finger.cancelled) return;
    if (tapped !== finger.path[0]) this.raise(this.origin(finger), GameTouch.RELEASE_OUTSIDE, finger, touchId);
    if (tapped) this.raise(tapped, GameTouch.TAP, finger, touchId);
  }

  /** Takes the tap away from a finger that is still down: `CANCEL` is raised; its moves and its end still come. */
  cancelTap(touchId: number): void {
    const finger = this.fingers.get(touchId);
    if (!finger || finger.cancelled) return;
    finger.cancelled = true;
    this.raise(this.origin(finger), GameTouch.CANCEL, finger, touchId);
  }

  /** The system took the finger away. It still gets its `END`, so that nobody waits for one for ever. */
  abort(touchId: number): void {
    const finger = this.fingers.get(touchId);
    if (!finger) return;
    this.cancelTap(touchId);
    this.fingers.delete(touchId);
    this.raise(this.origin(finger), GameTouch.END, finger, touchId);
  }

  abortAll(): void {
    for (const touchId of [...this.fingers.keys()]) this.abort(touchId);
  }

  /** A finger that hardly moved but slipped from one child to another still taps the parent they share. */
  private tappedBox({ path, start, last }: Finger, target: Box): Box | undefined {
    if (target === path[0]) return target;
    return distance(start, last) <= TAP_SLOP ? path.find((box) => box.contains(target)) : undefined;
  }

  /** Where the finger began, or the nearest ancestor that is still on the stage. */
  private origin(finger: Finger): Box {
    return finger.path.find((box) => box.onStage) ?? this.root;
  }

  private raise(target: Box, type: EventType<GameTouch>, { last }: Finger, touchId: number): void {
    target.dispatchEvent(new GameTouch(type, last.x, last.y, touchId));
  }
}
