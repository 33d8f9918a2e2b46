import { Box } from '../display/Box';
import { Stage } from '../display/Stage';
import { captured, eventType, type GameEvent } from '../events/GameEvent';
import type { Point, Size } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { settleLayout } from '../layout/layoutQueue';
import { Clock, clock } from '../time/Clock';
import { GameTouch } from '../touch/GameTouch';
import { Ease } from '../tween/Ease';
import type { Tween } from '../tween/Tween';
import { tween } from '../tween/TweenClock';
import { ScrollAxis, type ScrollPolicy } from './ScrollAxis';
import { ScrollGesture } from './ScrollGesture';

/** Pixels per millisecond. In the slow tail of a throw the player can aim, so a touch there is a tap. */
const AIMING_SPEED = 0.1;

/** Tells its scroller of every change inside, also while it has a size of its own. */
class ScrollContent extends Box {
  override _childrenChanged(): void {
    super._childrenChanged();
    this._boundsChanged();
  }
}

/** A window of `width` by `height` onto a larger `content`, which a finger drags and throws. */
export class Scroller extends Box {
  /** The position has changed, by whatever cause. */
  static readonly CHANGE = eventType('scrollChange');
  /** What the player set in motion has come to rest. */
  static readonly CHANGE_END = eventType('scrollChangeEnd');

  /** Holds what scrolls. It is as large as its children reach, unless it is given a size. */
  readonly content: Box = this.addChild(new ScrollContent());
  /** Whether the content can be pulled and thrown past its ends, from where it springs back. */
  bounces = true;
  /** Multiplies the speed of a throw; 0 for none. */
  throwSpeed = 1;
  /** False, set before it is shown, spares a draw call where the content is blank and takes no touches. */
  clips = true;
  readonly _h = new ScrollAxis();
  readonly _v = new ScrollAxis();
  readonly _gestures = new Set<ScrollGesture>();
  /** From the player's first move until `CHANGE_END`. */
  _playerScrolls = false;
  /** The position that `CHANGE` last told of. */
  _told: Point = { x: 0, y: 0 };
  _window = new Rect(0, 0, -1, -1);
  _journey: Tween | undefined;

  constructor() {
    super();
    this.addEventListener(captured(GameTouch.BEGIN), this._onPress, this);
    this.addEventListener(Stage.WHEEL, this._onWheel, this);
    this.addEventListener(Box.REMOVED_FROM_STAGE, this._onLeave, this);
  }

  /** How far the content is moved to the left. Any value can be set, also outside the content; that ends a throw. */
  get scrollH(): number {
    settleLayout();
    return this._h.position;
  }

  set scrollH(value: number) {
    this._jump(this._h, value);
  }

  /** How far the content is moved up; see `scrollH`. */
  get scrollV(): number {
    settleLayout();
    return this._v.position;
  }

  set scrollV(value: number) {
    this._jump(this._v, value);
  }

  /** The `scrollH` that shows the right end; 0 when all fits. */
  get maxScrollH(): number {
    settleLayout();
    return this._h.max;
  }

  /** The `scrollV` that shows the bottom; 0 when all fits. */
  get maxScrollV(): number {
    settleLayout();
    return this._v.max;
  }

  get contentWidth(): number {
    settleLayout();
    return this.content._currentRect().width;
  }

  get contentHeight(): number {
    settleLayout();
    return this.content._currentRect().height;
  }

  get scrollPolicyH(): ScrollPolicy {
    return this._h.policy;
  }

  set scrollPolicyH(value: ScrollPolicy) {
    this._h.chosenPolicy = value;
  }

  get scrollPolicyV(): ScrollPolicy {
    return this._v.policy;
  }

  set scrollPolicyV(value: ScrollPolicy) {
    this._v.chosenPolicy = value;
  }

  /** Ends a throw where it is, or at the edge if it was springing back. No `CHANGE_END` follows. */
  stopAnimation(): void {
    for (const axis of [this._h, this._v]) if (axis.moving) axis.position = axis.clamp(axis.position);
    this._halt();
    this._playerScrolls = this._isDragged;
    this._moved();
  }

  protected override measure(): Size {
    return this.content._wantedRect();
  }

  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    if (width !== this._window.width || height !== this._window.height) {
      this._window = new Rect(0, 0, width, height);
      if (this.clips) this.mask = this._window;
    }
    this._fitRange();
    this._moved();
  }

  get _isDragged(): boolean {
    return [...this._gestures].some((gesture) => gesture.drags(this));
  }

  _fitRange(): void {
    const { width, height } = this.content._currentRect();
    this._h.setMax(width - this._currentWidth);
    this._v.setMax(height - this._currentHeight);
  }

  /** Shows the axes' positions, and tells of them if they are new. */
  _moved(): void {
    const [x, y] = [this._h.position, this._v.position];
    // Whole pixels keep text sharp.
    this.content._place(-Math.round(x), -Math.round(y));
    if (x === this._told.x && y === this._told.y) return;
    this._told = { x, y };
    this.emit(Scroller.CHANGE);
  }

  _jump(axis: ScrollAxis, position: number): void {
    settleLayout();
    this._journey?.cancel();
    axis.halt();
    if (!this._h.moving && !this._v.moving) this._halt();
    this._playerScrolls &&= this._isDragged || this._h.moving || this._v.moving;
    axis.position = position || 0;
    this._moved();
  }

  /** Scrolls to a place that is asked for anew on each step, because it may shift on the way. */
  _travel(axis: ScrollAxis, goal: () => number, ms: number): void {
    settleLayout();
    this.stopAnimation();
    const from = axis.position;
    const advance = (share: number) => {
      axis.position = from * (1 - share) + axis.clamp(goal()) * share;
      this._moved();
    };
    if (ms > 0 && this._onStage) this._journey = tween(this).run(advance, ms, Ease.quadOut);
    else advance(1);
  }

  _halt(): void {
    this._journey?.cancel();
    this._h.halt();
    this._v.halt();
    clock.removeEventListener(Clock.STEP, this._onStep, this);
  }

  _onPress(event: GameTouch): void {
    if (!this._onStage) return;
    const gesture = ScrollGesture.join(this, event);
    this._gestures.add(gesture);
    const isFast = (axis: ScrollAxis) =>
      axis.position === axis.clamp(axis.position) && Math.abs(axis.speed) > AIMING_SPEED;
    gesture.spoilsTap ||= isFast(this._h) || isFast(this._v) || this._isDragged;
    // A journey goes on under a mere tap.
    if (this._playerScrolls) this._halt();
  }

  _isFreeFor(gesture: ScrollGesture): boolean {
    settleLayout();
    return (this._h.scrolls || this._v.scrolls) && (gesture.drags(this) || !this._isDragged);
  }

  _drag(way: Point): void {
    this._halt();
    this._playerScrolls = true;
    if (this._h.scrolls) this._h.drag(-way.x, this.bounces);
    if (this._v.scrolls) this._v.drag(-way.y, this.bounces);
    this._moved();
  }

  /** A finger has lifted at a speed, or has gone over to another scroller. */
  _release(gesture: ScrollGesture, speed: Point): void {
    this._gestures.delete(gesture);
    gesture.leave(this);
    if (!this._playerScrolls || this._isDragged || this._h.moving || this._v.moving) return;
    this._h.release(this._h.scrolls ? -speed.x * this.throwSpeed : 0);
    this._v.release(this._v.scrolls ? -speed.y * this.throwSpeed : 0);
    clock.addEventListener(Clock.STEP, this._onStep, this);
    this._endIfAtRest();
  }

  _onStep({ data: ms }: GameEvent<number>): void {
    this._h.step(ms, this.bounces);
    this._v.step(ms, this.bounces);
    this._moved();
    this._endIfAtRest();
  }

  _endIfAtRest(): void {
    if (this._h.moving || this._v.moving || this._isDragged || !this._playerScrolls) return;
    this._halt();
    this._playerScrolls = false;
    this.emit(Scroller.CHANGE_END);
  }

  _onWheel(event: GameEvent<Point>): void {
    let { x, y } = event.data;
    // A plain wheel moves a sideways strip too, unless the strip lies in a list that wants it.
    const goesUpright = this._path().some((box) => box instanceof Scroller && box._v.scrolls);
    if (!goesUpright) [x, y] = [x || y, 0];
    if (!(Math.abs(x) > Math.abs(y) ? this._h : this._v).scrolls) return;
    event.stopPropagation();
    this._halt();
    this._playerScrolls = true;
    if (this._h.scrolls) this._h.drag(x, false);
    if (this._v.scrolls) this._v.drag(y, false);
    this._moved();
    this._endIfAtRest();
  }

  _onLeave(): void {
    for (const gesture of this._gestures) gesture.leave(this);
    this._gestures.clear();
    if (this._playerScrolls) for (const axis of [this._h, this._v]) axis.position = axis.clamp(axis.position);
    this.stopAnimation();
  }
}
