/*
 * Draws one band of the award table through its base class and marks the band that holds
 * `DupMainManager.currDupRank`.
 */
import { AwardBandItemBase, type AwardBandLook } from '#ui/base/AwardBandItemBase';
import { DupMainManager } from '../main/DupMainManager';
import type { DupRankAwardVo } from './DupRankAwardVo';

/** One band of ranks and its items. */
export class DupRankAwardItem extends AwardBandItemBase<DupRankAwardVo> {
  protected override get look(): AwardBandLook {
    return { width: 695, height: 114 };
  }

  protected override dataChanged(): void {
    const { rankMsg, awardList, min_rank, max_rank } = this.data;
    const { currDupRank } = DupMainManager.getInstance();
    // Both ends count: ranks 2 and 3 mark the band 2 to 3, while 0, unranked, misses a band that
    // starts at 1.
    this.showBand(rankMsg, awardList, min_rank <= currDupRank && currDupRank <= max_rank);
  }
}
