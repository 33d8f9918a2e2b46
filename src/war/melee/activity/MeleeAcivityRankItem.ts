/*
 * Draws a ranking row of place, name and formatted value. `MeleeActivityPanelBase` lays out its
 * column heads from the same static widths, which keeps heads and cells in line.
 */
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { MeleeActivityRankVo } from '../MeleeActivityRankVo';

/** A place in a ranking of a melee activity. */
export class MeleeAcivityRankItem extends RankRowBase<MeleeActivityRankVo> {
  static readonly WIDTH = 427;
  /**
   * The columns adjoin and fill the row: 97 + 190 + 140 = 427.
   */
  static readonly COLUMNS = [
    { x: 0, width: 97 },
    { x: 97, width: 190 },
    { x: 287, width: 140 },
  ];

  protected get look(): RankRowLook {
    const { WIDTH: width, COLUMNS: columns } = MeleeAcivityRankItem;
    return { width, height: 55, columns, stripes: ['', 'bgSkin_json.bg_14_png'], stripeAlpha: 0.5 };
  }

  protected override dataChanged(): void {
    const { rank, name, val } = this.data;
    this.showRow(rank, [rank, name, MoneyUtil.formatMoney(val)]);
  }
}
