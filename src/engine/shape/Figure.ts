import { earcut } from 'pixi.js';
import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import type { Painting } from '../render/Painting';

/** How a figure is filled and outlined. Colours are 0xRRGGBB; what has no colour is not there. */
export interface ShapeStyle {
  fill?: number;
  /** Opacity of the fill, 1 by default. A fill of 0 draws nothing and still takes touches. */
  alpha?: number;
  stroke?: number;
  /** 1 by default; half of it lies outside the figure. */
  strokeWidth?: number;
  strokeAlpha?: number;
}

/** `upright` edges need no smoothing; a `fan` is wholly visible from its first point; `any` may be hollowed. */
export type Form = 'upright' | 'fan' | 'any';

/** Slanted edges fade out over twice this many pixels, since the renderer does not smooth them. */
const FEATHER = 0.5;
/** A sharp corner reaches at most this many times as far as the edges beside it. */
const MITER_LIMIT = 4;

/** One closed outline of a shape with its style: it knows its triangles and what it covers. */
export class Figure {
  private readonly points: Point[];
  /** Half the width of the stroke; 0 without one. */
  private readonly reach: number;
  private readonly style: ShapeStyle;

  constructor(
    outline: readonly Point[],
    private readonly form: Form,
    style: ShapeStyle,
  ) {
    this.points = withoutRepeats(outline);
    this.style = { ...style };
    this.reach = style.stroke === undefined ? 0 : Math.max(style.strokeWidth ?? 1, 0) / 2;
  }

  get isEmpty(): boolean {
    return this.points.length < 3;
  }

  get bounds(): Rect {
    return Rect.around(this.points).grown(this.reach);
  }

  paint(painting: Painting): void {
    const { fill, alpha = 1, stroke, strokeAlpha = 1 } = this.style;
    if (fill !== undefined && alpha > 0) this.paintFill(painting, fill, Math.min(alpha, 1));
    if (stroke !== undefined && strokeAlpha > 0 && this.reach > 0) {
      this.paintStroke(painting, stroke, Math.min(strokeAlpha, 1));
    }
  }

  /** With `byPixel`, what is fully transparent does not count. */
  contains(x: number, y: number, byPixel: boolean): boolean {
    const { fill, alpha = 1, strokeAlpha = 1 } = this.style;
    if (fill !== undefined && (alpha > 0 || !byPixel) && encloses(this.points, x, y)) return true;
    if (this.reach === 0 || (byPixel && strokeAlpha <= 0)) return false;
    const [outer, inner] = [this.reach, -this.reach].map((by) => encloses(this.shifted(by), x, y));
    return outer && !inner;
  }

  /** The corners of the triangles that cover the figure, whatever its opacity. */
  silhouette(): Point[] {
    const { points, reach } = this;
    const inside = this.style.fill === undefined ? [] : this.fillIndices().map((index) => points[index]);
    if (reach === 0) return inside;
    const rings = [...this.shifted(-reach), ...this.shifted(reach)];
    return [...inside, ...band(points.length, 0, 1).map((index) => rings[index])];
  }

  private paintFill(painting: Painting, color: number, alpha: number): void {
    const count = this.points.length;
    if (this.form === 'upright') {
      painting.triangles(this.points, this.fillIndices(), color, alpha);
      return;
    }
    const rings = [...this.shifted(-FEATHER), ...this.shifted(FEATHER)];
    painting.triangles(rings, [...this.fillIndices(), ...band(count, 0, 1)], color, alpha, count);
  }

  private paintStroke(painting: Painting, color: number, alpha: number): void {
    const count = this.points.length;
    if (this.form === 'upright') {
      painting.triangles([...this.shifted(-this.reach), ...this.shifted(this.reach)], band(count, 0, 1), color, alpha);
      return;
    }
    const core = Math.max(this.reach - FEATHER, 0);
    const rim = core + 2 * FEATHER;
    const rings = [-core, core, -rim, rim].flatMap((by) => this.shifted(by));
    const indices = [...band(count, 0, 1), ...band(count, 2, 0), ...band(count, 1, 3)];
    // A stroke thinner than its feather grows paler instead.
    painting.triangles(rings, indices, color, alpha * Math.min(this.reach / FEATHER, 1), 2 * count);
  }

  private fillIndices(): number[] {
    if (this.form === 'any') return earcut(this.points.flatMap(({ x, y }) => [x, y]));
    const indices: number[] = [];
    for (let i = 2; i < this.points.length; i++) indices.push(0, i - 1, i);
    return indices;
  }

  /** The outline with every edge moved outwards by that many pixels. */
  private shifted(by: number): Point[] {
    const { points } = this;
    const outwards = isClockwise(points) ? by : -by;
    let before = normal(points[points.length - 1], points[0]);
    return points.map((point, i) => {
      const after = normal(point, points[(i + 1) % points.length]);
      const miter = outwards / Math.max(1 + before.x * after.x + before.y * after.y, 2 / MITER_LIMIT ** 2);
      const moved = { x: point.x + (before.x + after.x) * miter, y: point.y + (before.y + after.y) * miter };
      before = after;
      return moved;
    });
  }
}

/** An edge of no length has no direction. */
function withoutRepeats(outline: readonly Point[]): Point[] {
  return outline.filter(({ x, y }, i) => {
    const next = outline[(i + 1) % outline.length];
    return Math.abs(next.x - x) + Math.abs(next.y - y) > 1e-6;
  });
}

/** The triangles between two rings of `count` points each, which lie one after the other in a list. */
function band(count: number, innerRing: number, outerRing: number): number[] {
  const indices: number[] = [];
  const [inner, outer] = [innerRing * count, outerRing * count];
  for (let i = 0; i < count; i++) {
    const next = (i + 1) % count;
    indices.push(inner + i, outer + i, outer + next, inner + i, outer + next, inner + next);
  }
  return indices;
}

/** Points outwards on an outline that runs clockwise on the screen. */
function normal(from: Point, to: Point): Point {
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  return { x: (to.y - from.y) / length, y: (from.x - to.x) / length };
}

function isClockwise(points: readonly Point[]): boolean {
  let area = 0;
  let last = points[points.length - 1];
  for (const point of points) {
    area += last.x * point.y - point.x * last.y;
    last = point;
  }
  return area > 0;
}

function encloses(points: readonly Point[], x: number, y: number): boolean {
  let isInside = false;
  let a = points[points.length - 1];
  for (const b of points) {
    if (a.y > y !== b.y > y && x < a.x + ((y - a.y) * (b.x - a.x)) / (b.y - a.y)) isInside = !isInside;
    a = b;
  }
  return isInside;
}
