/** The player's part in a city of the helper list, by which that is filtered: for himself, attack or defence. */
export enum CityHelperShowType {
  SELF,
  ATT,
  DEF,
}
