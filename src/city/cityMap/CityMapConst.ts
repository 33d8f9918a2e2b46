/** How a city of the campaign stands to the player. */
export enum CityState {
  PASS,
  /** The next to conquer. */
  NOW,
  /** Not reachable yet. */
  LOCK,
}

/** The values of `currCityId` that name no city. */
export const CityMapConst = {
  /** The server has not told the position yet. */
  NO_POSITION: -1,
  ALL_CONQUERED: 0,
} as const;
