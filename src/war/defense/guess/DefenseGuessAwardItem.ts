/*
 * Passes the name of a score band and its award items to showBand of the base row.
 */
import { RankAwardItemBase } from '../../common/panels/RankAwardItemBase';
import type { DefenseGuessAwardVo } from './DefenseGuessAwardVo';

/** What some scores earn. */
export class DefenseGuessAwardItem extends RankAwardItemBase<DefenseGuessAwardVo> {
  protected override dataChanged(): void {
    this.showBand(this.data.pointMsg, this.data.awardList);
  }
}
