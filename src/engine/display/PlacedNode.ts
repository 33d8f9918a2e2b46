import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { settleLayout } from '../layout/layoutQueue';
import { TreeNode } from './TreeNode';

const RADIANS = Math.PI / 180;

/** The part of `Box` that says where it is: position, scale, rotation, anchor, and points seen from elsewhere. */
export abstract class PlacedNode extends TreeNode {
  _x = 0;
  _y = 0;
  _scaleX = 1;
  _scaleY = 1;
  _rotation = 0;
  _anchorX = 0;
  _anchorY = 0;

  /** Where the anchor lies in the parent. */
  get x(): number {
    if (this._parent?._arranges) settleLayout();
    return this._x;
  }

  set x(value: number) {
    this.move(value, this._y);
  }

  get y(): number {
    if (this._parent?._arranges) settleLayout();
    return this._y;
  }

  set y(value: number) {
    this.move(this._x, value);
  }

  /** Scales about the anchor; a negative value mirrors. */
  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(value: number) {
    if (value === this._scaleX) return;
    this._scaleX = this._view.scale.x = value;
    this._boundsChanged();
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(value: number) {
    if (value === this._scaleY) return;
    this._scaleY = this._view.scale.y = value;
    this._boundsChanged();
  }

  /** `scaleX` and `scaleY` in one; reads `scaleX`. */
  get scale(): number {
    return this._scaleX;
  }

  set scale(value: number) {
    this.scaleX = this.scaleY = value;
  }

  /** Degrees, clockwise about the anchor. */
  get rotation(): number {
    return this._rotation;
  }

  set rotation(value: number) {
    if (value === this._rotation) return;
    this._rotation = value;
    this._view.rotation = value * RADIANS;
    this._boundsChanged();
  }

  /** The box's own point, in pixels, that lies on `x`, `y` and about which it scales and turns. */
  get anchorOffsetX(): number {
    return this._anchorX;
  }

  set anchorOffsetX(value: number) {
    if (value === this._anchorX) return;
    this._anchorX = this._view.pivot.x = value;
    this._boundsChanged();
  }

  get anchorOffsetY(): number {
    return this._anchorY;
  }

  set anchorOffsetY(value: number) {
    if (value === this._anchorY) return;
    this._anchorY = this._view.pivot.y = value;
    this._boundsChanged();
  }

  /** Sets `x` and `y`. */
  move(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._place(x, y);
    this._boundsChanged();
  }

  /** A point of this box as a point of the stage (of the topmost parent, while off the stage). */
  localToStage(x = 0, y = 0): Point {
    settleLayout();
    return this._path().reduce((point, node) => node._toParent(point.x, point.y), { x, y });
  }

  /** A point of the stage as a point of this box. */
  stageToLocal(x: number, y: number): Point {
    settleLayout();
    return this._path().reduceRight((point, node) => node._fromParent(point.x, point.y), { x, y });
  }

  abstract _boundsChanged(): void;

  /** Moves without asking for a new layout: for the layout itself. */
  _place(x: number, y: number): void {
    this._x = x || 0;
    this._y = y || 0;
    this._view.position.set(this._x, this._y);
  }

  _toParent(localX: number, localY: number): Point {
    const x = (localX - this._anchorX) * this._scaleX;
    const y = (localY - this._anchorY) * this._scaleY;
    if (this._rotation === 0) return { x: this._x + x, y: this._y + y };
    const cos = Math.cos(this._rotation * RADIANS);
    const sin = Math.sin(this._rotation * RADIANS);
    return { x: this._x + x * cos - y * sin, y: this._y + x * sin + y * cos };
  }

  _fromParent(parentX: number, parentY: number): Point {
    let x = parentX - this._x;
    let y = parentY - this._y;
    if (this._rotation !== 0) {
      const cos = Math.cos(this._rotation * RADIANS);
      const sin = Math.sin(this._rotation * RADIANS);
      [x, y] = [x * cos + y * sin, y * cos - x * sin];
    }
    return { x: x / this._scaleX + this._anchorX, y: y / this._scaleY + this._anchorY };
  }

  /** The upright rectangle that a rectangle of this box covers in the parent. */
  _rectInParent(rect: Rect): Rect {
    if (this._rotation !== 0) return Rect.around(rect.corners.map(({ x, y }) => this._toParent(x, y)));
    const { x, y } = this._toParent(rect.x, rect.y);
    const width = rect.width * this._scaleX;
    const height = rect.height * this._scaleY;
    return new Rect(Math.min(x, x + width), Math.min(y, y + height), Math.abs(width), Math.abs(height));
  }
}
