/** The tabs of the war's helper. */
export enum HelperTab {
  CITY,
  ARMY,
}
