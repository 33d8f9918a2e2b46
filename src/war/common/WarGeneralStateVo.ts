/** Where one of the player's generals stands in the country war, the auto war or the royal battle. */
export interface WarGeneralStateVo {
  generalId: number;
  cityId: number;
  /** A `WarGeneralState`; a fallen one can be revived. */
  state: number;
}
