/*
 * Turns one band into a row of the award table: its ranks in words, such as `2-3`, beside its
 * awards.
 */
import { HarmRankAwardItemBase } from '../shared/HarmRankAwardItemBase';
import { word } from './bossTexts';
import type { RankAwardVo } from './RankAwardVo';

/** What a band of damage ranks earns. */
export class HarmRankAwardItem extends HarmRankAwardItemBase<RankAwardVo> {
  protected override dataChanged(): void {
    this.showAwards(word('ranks', this.data.getRankStr()), this.data.awards);
  }
}
