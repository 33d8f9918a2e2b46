/*
 * Draws one ranking row with place, name and score. The score is written by the rules of the copy,
 * so the class must be bound to one before use.
 */
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import type { RankedCopy } from '../RankedRow';
import type { RankedRankVo } from './RankedRankVo';
import { writeScore } from './writeScore';

const COLORS = [ColorUtil.ORANGE_NUM, ColorUtil.PURPLE_NUM, ColorUtil.BLUE_NUM];

/** A row of the ranking. */
export class RankedRankItem extends RankRowBase<RankedRankVo> {
  /**
   * RankedRankView places its headings by these columns too, so both move together.
   */
  static readonly COLUMNS = [
    { x: 7, width: 80 },
    { x: 95, width: 190 },
    { x: 268, width: 130 },
  ];
  declare readonly copy: RankedCopy;

  protected override get look(): RankRowLook {
    const { stripe = 'travelActivity_json.bg_1_png' } = this.copy.rank;
    return { width: 400, height: 42, columns: RankedRankItem.COLUMNS, stripes: [stripe, ''] };
  }

  protected override dataChanged(): void {
    const { rank, playerName, value } = this.data;
    // Place 1 takes the first colour and place 3 the last; from place 4 the lookup finds nothing
    // and white is used.
    this.showRow(rank, [rank, playerName, writeScore(this.copy, value)], COLORS[rank - 1] ?? ColorUtil.WHITE_NUM);
  }
}
