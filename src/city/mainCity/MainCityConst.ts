/** The rows of the building table that code refers to. */
export enum MainCityBuildId {
  /** The palace. */
  MainCity = 1,
  /** The experience, money and pill dungeons. */
  Dub,
  /** The step, general, expedition and crusade dungeons. */
  ChallengeDup,
  /** City tax. */
  Food,
  Pub,
  /** The gate, with the menu of what lies out of the city. */
  CountryWar,
  Arena,
  Guild,
}

/** The size of the city's picture; buildings, effects and the camera count in its pixels. */
export const MAIN_CITY_SIZE = { width: 2324, height: 1559 } as const;
