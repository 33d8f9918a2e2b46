import type { DefenseRankType } from '#protocol';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarKillBoxTips } from '../../country/ranks/CountryWarKillBoxTips';
import { DefenseManager } from '../DefenseManager';

export const BOX_PICTURE = 'countryWarKillRankSkin_json.box_png';
const BOX = { width: 50, height: 48 };

/** Shows what a place is worth; nothing for one that earns nothing. */
export function showRankAward(type: DefenseRankType, rank: number): void {
  const award = DefenseManager.getInstance().getRankBoxPropVo(type, rank);
  if (award.length > 0) CountryWarKillBoxTips.showTip(award);
}

/** A row of one of the two rankings; its button shows what the place is worth. */
export abstract class DefenseRankItemBase<T extends { rank: number }> extends RankRowBase<T> {
  static readonly WIDTH = 820;

  protected abstract get type(): DefenseRankType;

  /** Columns of these widths, side by side; the last one is for the award's box. */
  protected static columnsOf(...widths: number[]) {
    return widths.map((width, index) => ({ x: widths.slice(0, index).reduce((sum, each) => sum + each, 0), width }));
  }

  protected static lookOf(height: number, columns: RankRowLook['columns']): RankRowLook {
    const stripes = ['', 'bgSkin_json.bg_14_png'] as const;
    return { width: DefenseRankItemBase.WIDTH, height, columns, size: 20, stripes, stripeAlpha: 0.5 };
  }

  protected override configUI(): void {
    super.configUI();
    const { columns, height } = this.look;
    const { x, width } = columns[columns.length - 1];
    const place = { x: x + (width - BOX.width) / 2, y: Math.floor((height - BOX.height) / 2) };
    this.onTap(this.add(new SimpleButton(BOX_PICTURE), place), () => showRankAward(this.type, this.data.rank));
  }
}
