import { AwardBandItemBase, type AwardBandLook } from '#ui/base/AwardBandItemBase';
import { ArenaManager } from './ArenaManager';
import type { ArenaRankAwardVo } from './ArenaRankAwardVo';

/** A band of ranks and its items; the player's own band is framed. */
export class ArenaRankAwardItem extends AwardBandItemBase<ArenaRankAwardVo> {
  protected override get look(): AwardBandLook {
    return { width: 695, height: 130 };
  }

  protected override dataChanged(): void {
    const { rankMsg, awardList } = this.data;
    this.showBand(rankMsg, awardList, this.data.contains(ArenaManager.getInstance().myRank));
  }
}
