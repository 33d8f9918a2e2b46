import { Rect } from '../geometry/Rect';
import { isSet } from '../layout/AxisRules';
import { settleLayout } from '../layout/layoutQueue';
import { combineShades, PLAIN, type Shade, sameShade } from '../render/Shade';
import { SizedNode } from './SizedNode';

/** `add` lightens what lies below; `erase` cuts holes into it. */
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
  _alpha = 1;
  _blendMode: BlendMode = 'normal';
  _ownShade: Shade = PLAIN;
  /** The own shade combined with those of all ancestors. */
  _shade: Shade = PLAIN;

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
  }

  /**
   * Draws the box as a batch of its own, at the price of a draw call. For a large part that changes its structure
   * all the time (a battle field), so that the rest of the stage is not rebuilt with it.
   */
  get ownBatch(): boolean {
    return this._view.isRenderGroup;
  }

  set ownBatch(value: boolean) {
    this._view.isRenderGroup = value;
  }

  /** The rectangle, in the box's own space, around its own area and everything shown inside it. */
  getBounds(): Rect {
    settleLayout();
    const rects = this._children.filter((it) => it.visible).map((it) => it._rectInParent(it.getBounds()));
    return Rect.around([this._ownRect(), ...rects].flatMap((rect) => (rect.isEmpty ? [] : rect.corners)));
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

  /** The area the box fills by itself. */
  _ownRect(): Rect {
    const isSized = isSet(this._fixedWidth) && isSet(this._fixedHeight);
    return isSized ? new Rect(0, 0, this._fixedWidth, this._fixedHeight) : new Rect();
  }

  _hitsSelf(x: number, y: number, byPixel: boolean): boolean {
    return !byPixel && this._ownRect().contains(x, y);
  }

  /** Whether the point, in the box's own space, is cut away by its mask. */
  _isMaskedAt(_x: number, _y: number): boolean {
    return false;
  }

  _covers(x: number, y: number, byPixel: boolean): boolean {
    if (!this.visible || this._isMaskedAt(x, y)) return false;
    if (this._hitsSelf(x, y, byPixel)) return true;
    return this._children.some((child) => {
      const point = child._fromParent(x, y);
      return child._covers(point.x, point.y, byPixel);
    });
  }

  /** The target of a touch at a point in the box's own space. */
  _targetAt(x: number, y: number): Box | null {
    if (!this.touchChildren) return this.touchEnabled && this._covers(x, y, false) ? this : null;
    if (!this.visible || this._isMaskedAt(x, y)) return null;
    for (let i = this._children.length - 1; i >= 0; i--) {
      const child = this._children[i];
      const point = child._fromParent(x, y);
      const target = child._targetAt(point.x, point.y);
      if (target) return target;
    }
    return this.touchEnabled && this._hitsSelf(x, y, false) ? this : null;
  }

  override _parentChanged(): void {
    super._parentChanged();
    this._inheritShade();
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
