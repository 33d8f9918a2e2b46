/** The places in a shop's window. */
export const SHOP_LAYOUT = {
  width: 1141,
  height: 621,
  tabColumn: { x: 16, y: 16, width: 224, height: 589 },
  /** For a note, sub-tabs or the refresh. */
  bar: { x: 246, y: 16, width: 879, height: 58 },
  list: { x: 264, y: 78, width: 843, height: 527 },
} as const;
