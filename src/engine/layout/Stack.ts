import { Box } from '../display/Box';
import type { Size } from '../geometry/Point';

/** Where something lies along an axis that has room to spare. */
export type Alignment = 'start' | 'center' | 'end';

export interface StackOptions {
  /** Between neighbours; negative makes them overlap. */
  gap?: number;
  /** One number for all sides, or each side. */
  padding?: number | { left?: number; top?: number; right?: number; bottom?: number };
  /** Of each child, across the stack. */
  align?: Alignment;
  /** Of all children together, along the stack. */
  justify?: Alignment;
}

const SHARE: Record<Alignment, number> = { start: 0, center: 0.5, end: 1 };

/** Lays its children out one after the other, leaving out those that are not `inLayout`. */
export abstract class Stack extends Box {
  _gap: number;
  readonly _padding: { left: number; top: number; right: number; bottom: number };
  readonly _align: Alignment;
  readonly _justify: Alignment;

  constructor(
    readonly _isRow: boolean,
    { gap = 0, padding = 0, align = 'start', justify = 'start' }: StackOptions,
  ) {
    super();
    const all = typeof padding === 'number' ? padding : 0;
    this._padding = { left: all, top: all, right: all, bottom: all, ...(typeof padding === 'object' && padding) };
    this._gap = gap;
    this._align = align;
    this._justify = justify;
  }

  get gap(): number {
    return this._gap;
  }

  set gap(value: number) {
    this._gap = value;
    this.invalidateLayout();
  }

  protected override measure(): Size {
    const sizes = this._children.filter((child) => child._inLayout).map((child) => child._wantedRect());
    const along = this._lengthOf(sizes);
    const across = Math.max(0, ...sizes.map((size) => (this._isRow ? size.height : size.width)));
    const { left, top, right, bottom } = this._padding;
    const [width, height] = this._isRow ? [along, across] : [across, along];
    return { width: left + width + right, height: top + height + bottom };
  }

  protected override arrange(width: number, height: number): void {
    const { left, top, right, bottom } = this._padding;
    const room = { width: width - left - right, height: height - top - bottom };
    const [along, across] = this._isRow ? (['width', 'height'] as const) : (['height', 'width'] as const);
    const members = this._children.filter((child) => child._inLayout);
    for (const child of this._children) {
      if (child._inLayout) child._stretch(room.width, room.height);
      else child._followRules(width, height);
    }
    const rects = members.map((child) => child._currentRect());
    let position = Math.round((room[along] - this._lengthOf(rects)) * SHARE[this._justify]);
    members.forEach((child, index) => {
      const rect = rects[index];
      const offset = Math.round((room[across] - rect[across]) * SHARE[this._align]);
      const [x, y] = this._isRow ? [position, offset] : [offset, position];
      child._place(child._x + left + x - rect.x, child._y + top + y - rect.y);
      position += rect[along] + this._gap;
    });
  }

  _lengthOf(sizes: Size[]): number {
    const gaps = Math.max(sizes.length - 1, 0) * this._gap;
    return sizes.reduce((sum, size) => sum + (this._isRow ? size.width : size.height), gaps);
  }
}

/** A stack from left to right. */
export class Row extends Stack {
  constructor(options: StackOptions = {}) {
    super(true, options);
  }
}

/** A stack from top to bottom. */
export class Column extends Stack {
  constructor(options: StackOptions = {}) {
    super(false, options);
  }
}
