/*
 * Lays out one guild's row for the score ranking, and lends its columns to the panel for the
 * heads.
 */
import type { RankRowLook } from '#ui/base/RankRowBase';
import { MedalRankRowBase } from '../../common/panels/MedalRankRowBase';
import type { ScoreRankVo } from './ScoreRankVo';

/** A row of the score ranking: medal or place, guild and score. */
export class ScoreRankItem extends MedalRankRowBase<ScoreRankVo> {
  /**
   * Each `x` is the sum of the widths before it, and 110 + 251 + 160 gives the row's width of 521.
   */
  static readonly COLUMNS = [
    { x: 0, width: 110 },
    { x: 110, width: 251 },
    { x: 361, width: 160 },
  ];

  protected override get look(): RankRowLook {
    return { width: 521, height: 65, columns: ScoreRankItem.COLUMNS, stripes: ['', 'bgSkin_json.bg_14_png'] };
  }

  protected override dataChanged(): void {
    const { rank, guildName, score } = this.data;
    this.showPlace(rank, [guildName, score]);
  }
}
