import type { Filter } from '../filter/Filter';
import { Rect } from '../geometry/Rect';
import { isSet } from '../layout/AxisRules';
import { settleLayout } from '../layout/layoutQueue';
import { type Mask, maskBounds, maskContains } from '../mask/masks';
import { Effects } from '../render/Effects';
import { combineShades, PLAIN, type Shade, sameShade } from '../render/Shade';
import type { Outline } from '../text/TextPainter';
import { SizedNode } from './SizedNode';

/** `add` lightens what lies below; `erase` cuts holes into the siblings below, and takes no touches. */
export type BlendMode = 'normal' | 'add' | 'erase';

/**
 * A container, and the base of everything on the stage. It is hit through its children and, once it has been
 * given a width and a height, anywhere in that rectangle.
 */
export class Box extends SizedNode {
  /** Whether the box itself can be the target of a touch. Without, touches go to whatever lies below. */
  touchEnabled = true;
  /** Whether its children can be targets. Without, a touch on any of them counts for the box itself. */
  touchChildren = true;
  /**
   * Whether each of several quick taps on the box counts, as on a stepper or a dialogue. Elsewhere the second of two taps
   * is dropped: players tap twice and mean it once.
   */
  fastTaps = false;
  /** Says that the box seldom changes. It has no effect: what stands still is kept in its batch anyway. */
  cacheAsBitmap = false;
  _alpha = 1;
  _blendMode: BlendMode = 'normal';
  _ownShade: Shade = PLAIN;
  /** The own shade combined with those of all ancestors. */
  _shade: Shade = PLAIN;
  _ownEffects: Effects | null = null;
  /** How many boxes have this one as their mask. */
  _maskUses = 0;

  /** `touchEnabled` and `touchChildren` in one: false lets every touch through. */
  get touchable(): boolean {
    return this.touchEnabled || this.touchChildren;
  }

  set touchable(value: boolean) {
    this.touchEnabled = this.touchChildren = value;
  }

  /** A hidden box takes no touches but keeps its place in the layout. */
  get visible(): boolean {
    return this._view.visible;
  }

  set visible(value: boolean) {
    this._view.visible = value;
  }

  /** Opacity, multiplied down the tree. Above 1 it makes half-transparent pixels denser. */
  get alpha(): number {
    return this._alpha;
  }

  set alpha(value: number) {
    if (value === this._alpha) return;
    this._alpha = value;
    this._view.alpha = Math.min(Math.max(value, 0), 1) || 0;
    if (value > 1 || this._ownShade.gain > 1) this._setShade({ gain: Math.max(value, 1) });
  }

  get blendMode(): BlendMode {
    return this._blendMode;
  }

  set blendMode(value: BlendMode) {
    if (value === this._blendMode) return;
    this._blendMode = value;
    this._view.blendMode = value === 'erase' ? 'erase' : 'inherit';
    this._setShade({ additive: value === 'add' });
    if (value === 'erase' || this._ownEffects) this._effects.updateErasing();
  }

  /**
   * The box is seen and touched only through its mask, which may change at any time: a `Rect` in the box's own space
   * (the cheapest), a `Shape`, or the opacity of a `Picture`. These two mask where they lie in the tree (as the box's
   * sibling, if they have no parent) and are not drawn themselves.
   */
  get mask(): Mask | null {
    return this._ownEffects?.mask ?? null;
  }

  set mask(value: Mask | null) {
    if (value || this._ownEffects) this._effects.setMask(value);
  }

  /** Applied in their order to the box and all it holds. The list is copied; null means none. */
  get filters(): readonly Filter[] {
    return this._ownEffects?.filters ?? [];
  }

  set filters(value: readonly Filter[] | null) {
    if (value?.length || this.filters.length > 0) this._effects.setFilters(value ?? []);
  }

  /** Adds a filter after the others, unless it is there already. */
  addFilter(filter: Filter): void {
    if (!this.filters.includes(filter)) this.filters = [...this.filters, filter];
  }

  /** Takes one filter away and leaves the others. */
  removeFilter(filter: Filter): void {
    if (this.filters.includes(filter)) this.filters = this.filters.filter((it) => it !== filter);
  }

  /**
   * Draws the box as a batch of its own, at the price of a draw call. For a large part that changes its structure
   * all the time (a battle field), so that the rest of the stage is not rebuilt with it.
   */
  get ownBatch(): boolean {
    return this._ownEffects?.ownBatch ?? false;
  }

  set ownBatch(value: boolean) {
    this._effects.ownBatch = value;
    this._effects.update();
  }

  /** For pools: undoes whatever an owner did to place, turn, fade, hide or filter the box. Size and children stay. */
  resetLook(): void {
    this.clearLayout();
    this.move(0, 0);
    this.scaleX = this.scaleY = this.alpha = 1;
    this.rotation = this.anchorOffsetX = this.anchorOffsetY = 0;
    this.visible = this.touchable = this.inLayout = true;
    this.filters = this.mask = null;
    this.blendMode = 'normal';
  }

  /** The rectangle, in the box's own space, around its own area and everything shown inside it. */
  getBounds(): Rect {
    settleLayout();
    let bounds = new Rect().union(this._ownRect());
    for (const child of this._children) {
      if (child._isDrawn) bounds = bounds.union(child._rectInParent(child.getBounds()));
    }
    return this.mask ? bounds.intersection(maskBounds(this, this.mask)) : bounds;
  }

  /** Where the box's `width` by `height` lies on the stage. */
  getStageRect(): Rect {
    return Rect.around(new Rect(0, 0, this.width, this.height).corners.map(({ x, y }) => this.localToStage(x, y)));
  }

  /** Whether a stage point lies on the box or on anything in it, whatever the touch switches say. */
  hitTestPoint(stageX: number, stageY: number, byPixel = false): boolean {
    const { x, y } = this.stageToLocal(stageX, stageY);
    return this._covers(x, y, byPixel);
  }

  /** A box that has this draws a glow filter by itself. */
  _setGlow?(glow: Outline | null): void;

  get _effects(): Effects {
    this._ownEffects ??= new Effects(this);
    return this._ownEffects;
  }

  /** Whether it adds pixels to its parent. */
  get _isDrawn(): boolean {
    return this.visible && this._maskUses === 0 && this._blendMode !== 'erase';
  }

  _useAsMask(change: 1 | -1): void {
    this._maskUses += change;
    this._view.renderable = this._maskUses === 0;
  }

  /** The area the box fills by itself. */
  _ownRect(): Rect {
    const isSized = isSet(this._fixedWidth) && isSet(this._fixedHeight);
    return isSized ? new Rect(0, 0, this._fixedWidth, this._fixedHeight) : new Rect();
  }

  _hitsSelf(x: number, y: number, byPixel: boolean): boolean {
    return !byPixel && this._ownRect().contains(x, y);
  }

  /** Whether the point, in the box's own space, is cut away by its mask. */
  _isMaskedAt(x: number, y: number): boolean {
    const { mask } = this;
    return mask !== null && !maskContains(this, mask, x, y);
  }

  _covers(x: number, y: number, byPixel: boolean): boolean {
    if (!this.visible || this._isMaskedAt(x, y)) return false;
    for (let i = this._children.length - 1; i >= 0; i--) {
      const child = this._children[i];
      const isHole = byPixel && child._blendMode === 'erase';
      if (!isHole && !child._isDrawn) continue;
      const point = child._fromParent(x, y);
      if (child._covers(point.x, point.y, byPixel)) return !isHole;
    }
    return this._hitsSelf(x, y, byPixel);
  }

  /** The target of a touch at a point in the box's own space. */
  _targetAt(x: number, y: number): Box | null {
    if (!this.touchChildren) return this.touchEnabled && this._covers(x, y, false) ? this : null;
    if (!this.visible || this._isMaskedAt(x, y)) return null;
    for (let i = this._children.length - 1; i >= 0; i--) {
      const child = this._children[i];
      if (!child._isDrawn) continue;
      const point = child._fromParent(x, y);
      const target = child._targetAt(point.x, point.y);
      if (target) return target;
    }
    return this.touchEnabled && this._hitsSelf(x, y, false) ? this : null;
  }

  override _parentChanged(): void {
    super._parentChanged();
    this._inheritShade();
    this._ownEffects?.updateErasing();
  }

  _stageChanged(): void {
    this._ownEffects?.update();
  }

  _setShade(change: Partial<Shade>): void {
    const shade = { ...this._ownShade, ...change };
    this._ownShade = sameShade(shade, PLAIN) ? PLAIN : shade;
    this._inheritShade();
  }

  _inheritShade(): void {
    const shade = combineShades(this._parent?._shade ?? PLAIN, this._ownShade);
    if (sameShade(shade, this._shade)) return;
    this._shade = shade;
    this._shadeChanged();
    for (const child of this._children) child._inheritShade();
  }

  _shadeChanged(): void {}
}
