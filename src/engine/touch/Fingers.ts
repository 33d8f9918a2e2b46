import type { Box } from '../display/Box';
import type { EventType } from '../events/GameEvent';
import { distance, type Point } from '../geometry/Point';
import { settleLayout } from '../layout/layoutQueue';
import { TextLink } from '../text/TextLink';
import { clock } from '../time/Clock';
import { GameTouch } from './GameTouch';

/** Two taps that come closer together are one double tap: the second was not meant for what the first has brought. */
export const DOUBLE_TAP_MS = 300;
/** How far apart, in stage pixels, the two may lie. */
const DOUBLE_TAP_REACH = 30;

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
  /** The last that counted. */
  private lastTap: { at: number; point: Point; hearer: Box | undefined } | undefined;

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

  /** `at` is when the finger lifted: while the game was busy, touches have waited. */
  release(x: number, y: number, touchId = 0, at = clock.now): void {
    const finger = this.fingers.get(touchId);
    if (!finger) return;
    finger.last = { x, y };
    const target = this.targetAt(x, y);
    const tapped = this.tappedBox(finger, target);
    this.raise(target, GameTouch.END, finger, touchId);
    this.fingers.delete(touchId);
    if (finger.cancelled) return;
    if (tapped !== finger.path[0]) this.raise(this.origin(finger), GameTouch.RELEASE_OUTSIDE, finger, touchId);
    if (tapped && this.counts(tapped, finger.last, at)) this.raise(tapped, GameTouch.TAP, finger, touchId);
  }

  /** The next tap is no second one, however soon it comes. */
  forgetTap(): void {
    this.lastTap = undefined;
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

  /** The second of two quick taps counts only for who heard the first, and is made for fast taps. */
  private counts(tapped: Box, point: Point, at: number): boolean {
    const { lastTap } = this;
    const hearer = tapped._path().find(hearsTaps);
    const isSecond = lastTap && at - lastTap.at < DOUBLE_TAP_MS && distance(lastTap.point, point) <= DOUBLE_TAP_REACH;
    if (isSecond && hearer !== lastTap.hearer) {
      // Who hammers on a button that has gone must pause before he reaches what lay beneath, unless that takes fast taps.
      if (!hearer?.fastTaps) lastTap.at = at;
      return false;
    }
    if (isSecond && hearer && !hearer.fastTaps) return false;
    this.lastTap = { at, point, hearer };
    return true;
  }

  /** Where the finger began, or the nearest ancestor that is still on the stage. */
  private origin(finger: Finger): Box {
    return finger.path.find((box) => box.onStage) ?? this.root;
  }

  private raise(target: Box, type: EventType<GameTouch>, { last }: Finger, touchId: number): void {
    target.dispatchEvent(new GameTouch(type, last.x, last.y, touchId));
  }
}

const hearsTaps = (box: Box) =>
  box.fastTaps || box.hasEventListener(GameTouch.TAP) || box.hasEventListener(TextLink.TYPE);
