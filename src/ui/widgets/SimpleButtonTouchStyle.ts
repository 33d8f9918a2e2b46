/** How a button answers the finger while it is pressed. */
export enum SimpleButtonTouchStyle {
  SCALE = 1,
  LIGHT,
}
