import type { Size } from '../geometry/Point';
import type { Brush } from '../render/Brush';

/** Changes the pixels of a box and all it holds. It never changes itself, so any number of boxes can share one. */
export interface Filter {
  /** How many of the box's pixels it draws beyond the box. */
  readonly _reach: number;
  /** The brush that applies it, set up for a texture of which one pixel of the box takes the fraction `pixel`. */
  _brush(pixel: Size): Brush;
}
