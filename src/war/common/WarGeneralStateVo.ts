import { WarGeneralState } from '#protocol';

/** Where one of the player's generals stands in the country war, the auto war or the royal battle. */
export interface WarGeneralStateVo {
  generalId: number;
  cityId: number;
  /** A `WarGeneralState`; a fallen one can be revived. */
  state: number;
}

/** How a general stands to the war in a city. */
export type WarStanding = 'free' | 'busy' | 'fallen' | 'elsewhere';

/** A general without a record is in no war. */
export function standingIn(cityId: number | undefined, record: WarGeneralStateVo | undefined): WarStanding {
  if (!record) return 'free';
  if (record.cityId !== cityId) return 'elsewhere';
  if (record.state === WarGeneralState.DEAD) return 'fallen';
  return record.state === WarGeneralState.IN_ARMY ? 'busy' : 'free';
}
