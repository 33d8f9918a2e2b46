/** The pages of the appearance panel. */
export enum ChangeAppearanceTabType {
  HEAD,
  FRAME,
  TITLE,
}
