import type { PropsVo } from '#items/PropsVo';

/** A tier that a running total reaches. */
export interface RankedTierVo {
  readonly id: number;
  /** In the unit of the total: points, seconds or goes. */
  readonly target: number;
  readonly awardList: readonly PropsVo[];
  isClaimed: boolean;
}
