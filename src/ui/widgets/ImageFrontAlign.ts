/** Which point of an `ImageFront`'s row lies on its `x`; the value is the share of the row's width before it. */
export enum ImageFrontHorizontalAlign {
  LEFT = 0,
  CENTER = 0.5,
  RIGHT = 1,
}

/** The same for its `y`. */
export enum ImageFrontVerticalAlign {
  TOP = 0,
  CENTER = 0.5,
  BOTTOM = 1,
}
