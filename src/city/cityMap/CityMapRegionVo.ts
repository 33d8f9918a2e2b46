/** One region of the campaign, which has a map of its own. */
export interface CityMapRegionVo {
  id: number;
  name: string;
  /** Its cities in the order of conquest. */
  cityList: readonly number[];
  /** The id of its map's picture. */
  cityMap: number;
}
