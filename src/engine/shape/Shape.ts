import { PaintedBox } from '../display/PaintedBox';
import type { Point, Size } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { repaintBeforeDraw } from '../render/renderer';
import { Figure, type Form, type ShapeStyle } from './Figure';
import { ellipseOutline, lineOutline, roundRectOutline, sectorOutline } from './outlines';

/**
 * Flat figures, each drawn over those before it, and hit where they lie:
 * `new Shape().rect(0, 0, 200, 80, { fill: 0x000000, alpha: 0.5 })`. Cheap enough to redraw every frame.
 */
export class Shape extends PaintedBox {
  _figures: Figure[] = [];

  /** Takes all figures away. */
  clear(): this {
    this._figures = [];
    return this._redrawn();
  }

  /** Without a positive width and height there is nothing. */
  rect(x: number, y: number, width: number, height: number, style: ShapeStyle): this {
    const rect = new Rect(x, y, width, height);
    return rect.isEmpty ? this : this._draw(rect.corners, 'upright', style);
  }

  /** `radius` is that of the corners. */
  roundRect(x: number, y: number, width: number, height: number, radius: number, style: ShapeStyle): this {
    const fitting = Math.min(radius, width / 2, height / 2);
    if (!(fitting > 0)) return this.rect(x, y, width, height, style);
    return this._draw(roundRectOutline(x, y, width, height, fitting), 'fan', style);
  }

  /** Around the centre `x`, `y`. */
  circle(x: number, y: number, radius: number, style: ShapeStyle): this {
    return this._draw(ellipseOutline({ x, y }, radius, radius), 'fan', style);
  }

  /** A slice of a circle. Degrees count clockwise from the right, so the top is -90; a smaller `to` goes anticlockwise. */
  sector(x: number, y: number, radius: number, from: number, to: number, style: ShapeStyle): this {
    return this._draw(sectorOutline({ x, y }, radius, from, to), 'fan', style);
  }

  /** Closes by itself. Its edges must not cross. */
  polygon(points: readonly Point[], style: ShapeStyle): this {
    const outline = points.map(({ x, y }) => ({ x, y }));
    return this._draw(outline, 'any', style);
  }

  /** A straight line in the style's stroke. */
  line(fromX: number, fromY: number, toX: number, toY: number, style: ShapeStyle): this {
    const outline = lineOutline({ x: fromX, y: fromY }, { x: toX, y: toY }, style.strokeWidth ?? 1);
    const form = fromX === toX || fromY === toY ? 'upright' : 'fan';
    return this._draw(outline, form, { fill: style.stroke, alpha: style.strokeAlpha });
  }

  /** How far the figures reach to the right and down. */
  protected override measure(): Size {
    const { right, bottom } = this._ownRect();
    return { width: Math.max(right, 0), height: Math.max(bottom, 0) };
  }

  override _ownRect(): Rect {
    return Rect.around(this._figures.flatMap((figure) => figure.bounds.corners));
  }

  override _hitsSelf(x: number, y: number, byPixel: boolean): boolean {
    return this._figures.some((figure) => figure.contains(x, y, byPixel));
  }

  /** The corners of the triangles that it lets through as a mask. */
  _silhouette(): Point[] {
    return this._figures.flatMap((figure) => figure.silhouette());
  }

  _repaint(): void {
    this._view.begin();
    if (this._maskUses === 0) for (const figure of this._figures) figure.paint(this._view);
    this._view.end();
  }

  override _useAsMask(change: 1 | -1): void {
    super._useAsMask(change);
    repaintBeforeDraw(this);
  }

  _draw(outline: Point[], form: Form, style: ShapeStyle): this {
    const figure = new Figure(outline, form, style);
    if (!figure.isEmpty) this._figures.push(figure);
    return this._redrawn();
  }

  _redrawn(): this {
    repaintBeforeDraw(this);
    this.invalidateLayout();
    return this;
  }
}
