import type { Point } from './Point';

/** An upright rectangle in pixels. */
export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  /** The smallest rectangle that holds all the points; an empty one for none. */
  static around(points: readonly Point[]): Rect {
    if (points.length === 0) return new Rect();
    const xs = points.map((point) => point.x);
    const ys = points.map((point) => point.y);
    const x = Math.min(...xs);
    const y = Math.min(...ys);
    return new Rect(x, y, Math.max(...xs) - x, Math.max(...ys) - y);
  }

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  get center(): Point {
    return { x: this.x + this.width / 2, y: this.y + this.height / 2 };
  }

  get corners(): Point[] {
    const { x, y, right, bottom } = this;
    return [
      { x, y },
      { x: right, y },
      { x: right, y: bottom },
      { x, y: bottom },
    ];
  }

  get isEmpty(): boolean {
    return !(this.width > 0 && this.height > 0);
  }

  /** The left and top edges belong to the rectangle, the other two do not. */
  contains(x: number, y: number): boolean {
    return x >= this.x && x < this.right && y >= this.y && y < this.bottom;
  }

  intersects(other: Rect): boolean {
    return this.x < other.right && other.x < this.right && this.y < other.bottom && other.y < this.bottom;
  }

  /** What both cover; empty when they do not meet. */
  intersection(other: Rect): Rect {
    const x = Math.max(this.x, other.x);
    const y = Math.max(this.y, other.y);
    const rect = new Rect(x, y, Math.min(this.right, other.right) - x, Math.min(this.bottom, other.bottom) - y);
    return rect.isEmpty ? new Rect() : rect;
  }

  /** The smallest rectangle that holds both; an empty one does not count. */
  union(other: Rect): Rect {
    if (this.isEmpty || other.isEmpty) return other.isEmpty ? this : other;
    const x = Math.min(this.x, other.x);
    const y = Math.min(this.y, other.y);
    return new Rect(x, y, Math.max(this.right, other.right) - x, Math.max(this.bottom, other.bottom) - y);
  }

  /** Larger by that many pixels on every side. */
  grown(by: number): Rect {
    return new Rect(this.x - by, this.y - by, this.width + 2 * by, this.height + 2 * by);
  }
}
