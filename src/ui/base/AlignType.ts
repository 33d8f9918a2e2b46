/** Which point of a tip lies on the given one: its top left corner (`Custom`) or the middle of an edge. */
export enum AlignType {
  Custom,
  Top,
  Bottom,
  Left,
  Right,
}
