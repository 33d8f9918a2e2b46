import type { Size } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { AxisRules, isSet } from '../layout/AxisRules';
import { queueLayout, settleLayout } from '../layout/layoutQueue';
import { PlacedNode } from './PlacedNode';

const UNSET = Number.NaN;
const NO_RULES = Object.freeze(new AxisRules());

/**
 * The part of `Box` that has a size and lays its children out. Every size and rule is unset by writing NaN.
 * Reading a size or position lays out at once what has changed.
 */
export abstract class SizedNode extends PlacedNode {
  _width = UNSET;
  _height = UNSET;
  /** The size that the parent's layout gave, which goes before the box's own. */
  _givenWidth = UNSET;
  _givenHeight = UNSET;
  _across: AxisRules = NO_RULES;
  _down: AxisRules = NO_RULES;
  _inLayout = true;
  /** Kept until something inside changes. While it is missing, no layout depends on it. */
  _natural: Size | null = null;
  _arranges = this.arrange !== SizedNode.prototype.arrange;
  _queued = false;

  /** The layout size, which never scales the box. Unset, it is the natural size: of the picture, text or children. */
  get width(): number {
    if (this._across !== NO_RULES || !isSet(this._width)) settleLayout();
    return this._currentWidth;
  }

  set width(value: number) {
    if (isSet(value) && isSet(this._across.percent)) this.percentWidth = UNSET;
    this._resize(value, this._height);
  }

  get height(): number {
    if (this._down !== NO_RULES || !isSet(this._height)) settleLayout();
    return this._currentHeight;
  }

  set height(value: number) {
    if (isSet(value) && isSet(this._down.percent)) this.percentHeight = UNSET;
    this._resize(this._width, value);
  }

  /** Distance to the parent's left edge; with `right` it stretches the box. */
  get left(): number {
    return this._across.start;
  }

  set left(value: number) {
    this._setRule('_across', 'start', value);
  }

  get right(): number {
    return this._across.end;
  }

  set right(value: number) {
    this._setRule('_across', 'end', value);
  }

  /** Distance to the parent's top edge; with `bottom` it stretches the box. */
  get top(): number {
    return this._down.start;
  }

  set top(value: number) {
    this._setRule('_down', 'start', value);
  }

  get bottom(): number {
    return this._down.end;
  }

  set bottom(value: number) {
    this._setRule('_down', 'end', value);
  }

  /** Offset of the box's middle from the parent's. */
  get horizontalCenter(): number {
    return this._across.center;
  }

  set horizontalCenter(value: number) {
    this._setRule('_across', 'center', value);
  }

  get verticalCenter(): number {
    return this._down.center;
  }

  set verticalCenter(value: number) {
    this._setRule('_down', 'center', value);
  }

  /** Width as 0 to 100 per cent of the parent's. */
  get percentWidth(): number {
    return this._across.percent;
  }

  set percentWidth(value: number) {
    this._setRule('_across', 'percent', value);
  }

  get percentHeight(): number {
    return this._down.percent;
  }

  set percentHeight(value: number) {
    this._setRule('_down', 'percent', value);
  }

  /** False keeps a backdrop, badge or effect out of the parent's natural size and out of a row or column. */
  get inLayout(): boolean {
    return this._inLayout;
  }

  set inLayout(value: boolean) {
    this._inLayout = value;
    this._boundsChanged();
  }

  /** Unsets the edges, centres and per-cent sizes. The box stays where it is. */
  clearLayout(): void {
    this._across = this._down = NO_RULES;
    this._give(UNSET, UNSET);
    this._boundsChanged();
  }

  /** The natural size. By default, how far the children reach to the right and down, shown or hidden. */
  protected measure(): Size {
    const size = { width: 0, height: 0 };
    for (const child of this._children) {
      if (!child._inLayout) continue;
      const { x, y, width, height } = child._wantedRect();
      size.width = Math.max(size.width, child._across.roomFor(x, width));
      size.height = Math.max(size.height, child._down.roomFor(y, height));
    }
    return size;
  }

  /** Places the children, after the size or a child has changed. By default it follows their edges and centres. */
  protected arrange(width: number, height: number): void {
    for (const child of this._children) if (child._hasRules) child._followRules(width, height);
  }

  /** Says that `measure` or `arrange` would now come out differently. */
  protected invalidateLayout(): void {
    if (this._arranges) queueLayout(this);
    if (this._natural === null) return;
    this._natural = null;
    this._boundsChanged();
  }

  get _hasRules(): boolean {
    return this._across !== NO_RULES || this._down !== NO_RULES;
  }

  /** The width that was set or given; NaN while it is left to the content. */
  get _fixedWidth(): number {
    return isSet(this._givenWidth) ? this._givenWidth : this._width;
  }

  get _fixedHeight(): number {
    return isSet(this._givenHeight) ? this._givenHeight : this._height;
  }

  get _currentWidth(): number {
    return isSet(this._fixedWidth) ? this._fixedWidth : this._measured().width;
  }

  get _currentHeight(): number {
    return isSet(this._fixedHeight) ? this._fixedHeight : this._measured().height;
  }

  _measured(): Size {
    this._natural ??= this.measure();
    return this._natural;
  }

  /** What the box covers in its parent. */
  _currentRect(): Rect {
    return this._rectInParent(new Rect(0, 0, this._currentWidth, this._currentHeight));
  }

  /** What it would cover if the parent did not stretch it, which is what the parent's natural size goes by. */
  _wantedRect(): Rect {
    const width = isSet(this._width) ? this._width : this._measured().width;
    const height = isSet(this._height) ? this._height : this._measured().height;
    return this._rectInParent(new Rect(0, 0, width, height));
  }

  /** Takes the size that the rules give in a parent of that size. */
  _stretch(roomWidth: number, roomHeight: number): void {
    const width = this._across.length(roomWidth) / (Math.abs(this._scaleX) || 1);
    this._give(width, this._down.length(roomHeight) / (Math.abs(this._scaleY) || 1));
  }

  _followRules(roomWidth: number, roomHeight: number): void {
    this._stretch(roomWidth, roomHeight);
    const rect = this._currentRect();
    const x = this._across.places ? this._across.position(roomWidth, rect.width) : rect.x;
    const y = this._down.places ? this._down.position(roomHeight, rect.height) : rect.y;
    this._place(this._x + x - rect.x, this._y + y - rect.y);
  }

  _arrangeNow(): void {
    this.arrange(this._currentWidth, this._currentHeight);
  }

  /** The fixed size has changed. */
  _resized(): void {
    if (this._arranges) queueLayout(this);
  }

  _boundsChanged(): void {
    this._parent?._childrenChanged();
  }

  _childrenChanged(): void {
    this.invalidateLayout();
  }

  _parentChanged(): void {
    if (!this._hasRules) return;
    if (this._parent) this._parent._arranges = true;
    else this._give(UNSET, UNSET);
  }

  _resize(width: number, height: number): void {
    if (Object.is(width, this._width) && Object.is(height, this._height)) return;
    this._width = Math.max(width, 0);
    this._height = Math.max(height, 0);
    this._resized();
    this._boundsChanged();
  }

  _give(width: number, height: number): void {
    if (Object.is(width, this._givenWidth) && Object.is(height, this._givenHeight)) return;
    this._givenWidth = width;
    this._givenHeight = height;
    this._resized();
  }

  _setRule(axis: '_across' | '_down', rule: 'start' | 'end' | 'center' | 'percent', value: number): void {
    if (Object.is(this[axis][rule], value)) return;
    if (this[axis] === NO_RULES) this[axis] = new AxisRules();
    this[axis][rule] = value;
    this._parentChanged();
    this._boundsChanged();
  }
}
