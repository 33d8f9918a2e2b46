/*
 * Draws one line of the score ranking from a `BiWuRankVo`: place, player name and score. The
 * header of the ranking view takes its columns from here as well.
 */
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import type { BiWuRankVo } from './BiWuRankVo';

/** A row of the contest's ranking; one without a player is empty. */
export class BiWuRankItem extends RankRowBase<BiWuRankVo> {
  static readonly COLUMNS = [
    { x: 0, width: 90 },
    { x: 90, width: 240 },
    { x: 330, width: 130 },
  ];

  protected override get look(): RankRowLook {
    return { width: 460, height: 40, columns: BiWuRankItem.COLUMNS, stripes: ['', 'rankSkin_json.itemBg_png'] };
  }

  protected override dataChanged(): void {
    const { rank, playerId, playerSerName, score, isSelf } = this.data;
    // An empty `playerId` marks a filler. It passes no texts, so not even its place number is
    // drawn.
    const texts = playerId ? [rank, playerSerName, score] : [];
    this.showRow(rank, texts, RankRowBase.colorOf(rank, isSelf ? ColorUtil.WHITE_NUM : undefined));
  }
}
