/** What a general does in the city where it stands; a fallen one can be revived. */
export const WarGeneralState = { FREE: 0, BUSY: 1, FALLEN: 2 } as const;

/** Where one of the player's generals stands in the country war, the auto war or the royal battle. */
export interface WarGeneralStateVo {
  generalId: number;
  cityId: number;
  /** A `WarGeneralState`. */
  state: number;
}
