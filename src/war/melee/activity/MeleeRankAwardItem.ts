import type { RankAwardVo } from '../../common/map/RankAwardVo';
import { RankAwardItemBase } from '../../common/panels/RankAwardItemBase';

/** What some places of a ranking earn. */
export class MeleeRankAwardItem extends RankAwardItemBase<RankAwardVo> {
  protected override dataChanged(): void {
    this.showBand(this.data.rankMsg, this.data.awardList);
  }
}
