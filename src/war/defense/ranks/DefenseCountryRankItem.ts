/*
 * Fills a ranking row with a country's place, its emblem and its number of cities. The base class
 * puts the award box into the fourth column.
 */
import { Image } from '#core/lib/Image';
import { DefenseRankType } from '#protocol';
import type { RankRowLook } from '#ui/base/RankRowBase';
import type { DefenseCountryRankVo } from '../DefenseCountryRankVo';
import { DefenseRankItemBase } from './DefenseRankItemBase';

const HEIGHT = 80;

/** A country's place, by the cities that it holds. */
export class DefenseCountryRankItem extends DefenseRankItemBase<DefenseCountryRankVo> {
  /**
   * The widths add up to 820, the row's WIDTH; the columns start at 0, 170, 400 and 630.
   */
  static readonly COLUMNS = DefenseRankItemBase.columnsOf(170, 230, 230, 190);

  private emblem: Image;

  protected get type() {
    return DefenseRankType.Country;
  }

  protected get look(): RankRowLook {
    return DefenseRankItemBase.lookOf(HEIGHT, DefenseCountryRankItem.COLUMNS);
  }

  protected override configUI(): void {
    super.configUI();
    const { x, width } = DefenseCountryRankItem.COLUMNS[1];
    this.emblem = this.add(new Image(), { x: x + width / 2, y: HEIGHT / 2, centered: true });
  }

  protected override dataChanged(): void {
    const { rank, country, occupyNum } = this.data;
    // The empty text leaves the second column to the emblem and keeps the count in the third.
    this.showRow(rank, [rank, '', occupyNum]);
    this.emblem.source = `master_json.camp_${country}_png`;
  }
}
