/*
 * Hands a place, a guild's name and one number to the shared medal row. What the number counts is
 * left to the panel, which heads that column as kills or as score.
 */
import type { RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MedalRankRowBase } from '../../../common/panels/MedalRankRowBase';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

/** A row of the ready and the score ranking. */
export class RoyalBattlePreRankItem extends MedalRankRowBase<RoyalBattleRankVo> {
  /**
   * The panels place their headings by these too. Together they fill the row: 110 + 280 + 170 =
   * 560.
   */
  static readonly COLUMNS = [
    { x: 0, width: 110 },
    { x: 110, width: 280 },
    { x: 390, width: 170 },
  ];

  protected override get look(): RankRowLook {
    const { COLUMNS: columns } = RoyalBattlePreRankItem;
    return { width: 560, height: 50, columns, stripes: ['', 'bgSkin_json.bg_15_png'], stripeAlpha: 0.5 };
  }

  protected override dataChanged(): void {
    const { rank, guildName, value } = this.data;
    this.showPlace(rank, [guildName, value], ColorUtil.WHITE_NUM);
  }
}
