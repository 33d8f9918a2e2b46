import {
  type Box,
  captured,
  distance,
  type EventType,
  GameTouch,
  type Point,
  Scroller,
  Stage,
  stage,
  stopTweens,
} from '#engine';
import { BaseContainer } from '../base/BaseContainer';

const PAN_MS = 200;

/** A callback comes with its owner or not at all. */
type Done = [] | [callback: () => void, owner: object];

/**
 * A camera over one large layer, placed at the stage's origin: one finger pans, two pinch, and the layer always
 * covers the view. A blank scroller lies over the layer and takes all touches; see `setRegisterList`.
 */
export class ScaleCompoment extends BaseContainer {
  private gTargetLayer: Box;
  private gScroller: Scroller;
  private gMinScale: number;
  private gMaxScale: number;
  /** The fingers that began on the camera, in that order. */
  private gTouchPoints: Map<number, Point>;
  /** The fingers' distance and the layer's scale when the pinch began. */
  private gDistance: number;
  private gLastScale: number;
  /** From the layer's position to the point that was anchored. */
  private gOffset: Point;
  private gIsSyncMove: boolean;
  /** The scroller's position at the last pan step; none while it is being re-centred. */
  private gLastScroll: Point | undefined;
  private gEventList: Map<EventType<GameTouch>, Set<Box>>;

  protected override configUI(): void {
    this.gMinScale = 1;
    this.gMaxScale = 2;
    this.gIsSyncMove = true;
    this.gTouchPoints = new Map();
    this.gEventList = new Map();
    this.gScroller = new Scroller().set({ bounces: false, throwSpeed: 0.5, clips: false });
    this.gScroller.content.touchable = false;
  }

  /** The layer's scale, held within the bounds. */
  override get scale(): number {
    return this.gTargetLayer.scaleX;
  }

  override set scale(value: number) {
    this.gTargetLayer.scale = this.clampScale(value);
    this.updateSideBound();
  }

  /** Whether the layer follows the middle of the fingers during a pinch. */
  set syncMove(value: boolean) {
    this.gIsSyncMove = value;
  }

  setContent(layer: Box, width = Stage.DESIGN_WIDTH, height = Stage.DESIGN_HEIGHT, maxScale = 2, minScale = 1): void {
    if (layer !== this.gTargetLayer) this.gTargetLayer?.removeFromParent();
    this.width = width;
    this.height = height;
    this.gMaxScale = maxScale;
    this.gMinScale = minScale;
    this.gTargetLayer = this.addChild(layer);
    this.gLastScroll = undefined;
    // Room for a full pan in every direction from the middle.
    this.add(this.gScroller, { width, height }).content.set({
      width: 2 * (layer.width * maxScale - width) + width,
      height: 2 * (layer.height * maxScale - height) + height,
    });
    this.centreScroller();
  }

  /** Centres a point of the layer. The callback runs only after a tween. */
  setCameraPos(x: number, y: number, isTween = false, ...[callback, owner]: Done): void {
    const layer = this.gTargetLayer;
    const goal = this.positionCentring({ x, y }, layer.scaleX);
    this.stopCamera();
    if (isTween) {
      this.startTween(layer, { onChange: () => this.updateSideBound() })
        .to(goal, PAN_MS)
        .call(() => callback?.call(owner));
    } else {
      layer.move(goal.x, goal.y);
      this.updateSideBound();
    }
  }

  /** Zooms onto a point of the layer: from `startScale` unless that is 0, and with `panFirst` after a pan to it. */
  setCameraPosWithScale(
    point: Point,
    panFirst: boolean,
    scale: number,
    startScale = 0,
    duration = 300,
    ...[callback, owner]: Done
  ): void {
    if (startScale !== 0 && startScale !== this.scale) this.scale = startScale;
    this.stopCamera();
    const done = () => callback?.call(owner);
    const zoom = () => {
      const endScale = this.clampScale(scale);
      if (startScale === endScale) return done();
      const goal = this.bounded(this.positionCentring(point, endScale), endScale);
      this.startTween(this.gTargetLayer)
        .to({ ...goal, scale: endScale }, duration)
        .call(done);
    };
    if (panFirst) this.setCameraPos(point.x, point.y, true, zoom, this);
    else zoom();
  }

  /** Lets an object of the layer have the touches of a type that fall on it. */
  setRegisterList(target: Box, type: EventType<GameTouch>): void {
    this.gEventList.set(type, (this.gEventList.get(type) ?? new Set<Box>()).add(target));
    this.gScroller.addEventListener(type, this.forward, this);
  }

  /** Starts forwarding every listed type. */
  register(): void {
    for (const type of this.gEventList.keys()) this.gScroller.addEventListener(type, this.forward, this);
  }

  unRegister(): void {
    for (const type of this.gEventList.keys()) this.gScroller.removeEventListener(type, this.forward, this);
  }

  protected override active(): void {
    this.listen(this, GameTouch.BEGIN, this.onBegin);
    // On the stage, because a finger may move and lift over the HUD.
    this.listen(stage, captured(GameTouch.MOVE), this.onMove);
    this.listen(stage, captured(GameTouch.END), this.onEnd);
    this.listen(this.gScroller, Scroller.CHANGE, this.onPan);
    this.register();
  }

  protected override deActive(): void {
    this.unRegister();
    this.gTouchPoints.clear();
    this.allowPan(true);
  }

  private onBegin({ touchId, stageX, stageY }: GameTouch): void {
    if (!this.gTargetLayer) return;
    stopTweens(this.gTargetLayer);
    const count = this.gTouchPoints.set(touchId, { x: stageX, y: stageY }).size;
    if (count > 2) return;
    this.allowPan(count === 1);
    this.centreScroller();
    if (count === 1) return;
    const [a, b] = this.gTouchPoints.values();
    this.gDistance = distance(a, b);
    this.gLastScale = this.scale;
    this.updatePos(middle(a, b));
    // A pinch is no tap on the buildings under the fingers.
    for (const id of this.gTouchPoints.keys()) stage.fingers.cancelTap(id);
  }

  private onMove({ touchId, stageX, stageY }: GameTouch): void {
    if (!this.gTouchPoints.has(touchId)) return;
    this.gTouchPoints.set(touchId, { x: stageX, y: stageY });
    // Fingers that began on one point give no ratio to scale by.
    if (this.gTouchPoints.size === 2 && this.gDistance > 0) {
      const [a, b] = this.gTouchPoints.values();
      const { x, y } = middle(a, b);
      this.gTargetLayer.scale = (distance(a, b) / this.gDistance) * this.gLastScale;
      if (this.gIsSyncMove) this.gTargetLayer.move(x - this.gOffset.x, y - this.gOffset.y);
    }
    this.updateSideBound();
  }

  private onEnd({ touchId }: GameTouch): void {
    if (!this.gTouchPoints.delete(touchId) || this.gTouchPoints.size !== 1) return;
    const [remaining] = this.gTouchPoints.values();
    this.updatePos(remaining);
    this.allowPan(true);
  }

  private onPan(): void {
    const last = this.gLastScroll;
    if (!last || this.gTouchPoints.size >= 2) return;
    const { scrollH: x, scrollV: y } = this.gScroller;
    const layer = this.gTargetLayer;
    this.gLastScroll = { x, y };
    layer.move(layer.x + last.x - x, layer.y + last.y - y);
    this.updateSideBound();
  }

  private forward({ type: name, stageX, stageY, touchId }: GameTouch): void {
    const type = name as EventType<GameTouch>;
    const listed = [...(this.gEventList.get(type) ?? [])];
    const hit = listed.filter((target) => target.hasEventListener(type) && target.hitTestPoint(stageX, stageY));
    for (const target of hit) target.dispatchEvent(new GameTouch(type, stageX, stageY, touchId, false));
  }

  private allowPan(allowed: boolean): void {
    this.gScroller.scrollPolicyH = this.gScroller.scrollPolicyV = allowed ? 'auto' : 'off';
  }

  /** Ends a throw too, and never moves the layer. */
  private centreScroller(): void {
    const scroller = this.gScroller;
    this.gLastScroll = undefined;
    scroller.set({ scrollH: scroller.maxScrollH / 2, scrollV: scroller.maxScrollV / 2 });
    this.gLastScroll = { x: scroller.scrollH, y: scroller.scrollV };
  }

  private stopCamera(): void {
    stopTweens(this.gTargetLayer);
    this.centreScroller();
  }

  /** Puts the layer's anchor under a stage point without moving the layer on the screen. */
  private updatePos(point: Point): void {
    const layer = this.gTargetLayer;
    const { x, y } = layer.stageToLocal(point.x, point.y);
    layer.move(layer.x + (x - layer.anchorOffsetX) * layer.scaleX, layer.y + (y - layer.anchorOffsetY) * layer.scaleY);
    layer.set({ anchorOffsetX: x, anchorOffsetY: y });
    this.gOffset = { x: point.x - layer.x, y: point.y - layer.y };
  }

  private updateSideBound(): void {
    const layer = this.gTargetLayer;
    layer.scale = this.clampScale(layer.scaleX);
    const { x, y } = this.bounded(layer, layer.scaleX);
    layer.move(x, y);
  }

  private clampScale(scale: number): number {
    return Math.min(Math.max(scale, this.gMinScale), this.gMaxScale);
  }

  private positionCentring(point: Point, scale: number): Point {
    const { anchorOffsetX, anchorOffsetY } = this.gTargetLayer;
    return {
      x: this.width / 2 + (anchorOffsetX - point.x) * scale,
      y: this.height / 2 + (anchorOffsetY - point.y) * scale,
    };
  }

  /** The nearest position at which the layer, at that scale, covers the view. */
  private bounded({ x, y }: Point, scale: number): Point {
    const layer = this.gTargetLayer;
    return {
      x: cover(x, layer.anchorOffsetX * scale, layer.width * scale, this.width),
      y: cover(y, layer.anchorOffsetY * scale, layer.height * scale, this.height),
    };
  }
}

/** Along one axis. A layer too short for the view ends at the far edge. */
function cover(position: number, anchor: number, length: number, view: number): number {
  return anchor + Math.max(Math.min(position - anchor, 0), view - length);
}

function middle(a: Point, b: Point): Point {
  return { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
}
