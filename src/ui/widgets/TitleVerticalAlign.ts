/** Where a `Title`'s picture lies. */
export enum TitleVerticalAlign {
  /** It hangs above the origin. */
  BOTTOM,
  CENTER,
}
