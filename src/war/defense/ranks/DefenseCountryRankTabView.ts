/*
 * Gives the shared tab view the rows, columns, headings and footer values of the country ranking.
 * Rows and standing come from DefenseManager whenever they are asked for, so a repeated draw picks
 * up the newest data.
 */
import { DefenseRankType } from '#protocol';
import { DefenseManager } from '../DefenseManager';
import { DefenseCountryRankItem } from './DefenseCountryRankItem';
import { DefenseRankTabViewBase } from './DefenseRankTabViewBase';

/** The countries by the cities that they hold; follows every change. */
export class DefenseCountryRankTabView extends DefenseRankTabViewBase<DefenseCountryRankItem> {
  protected get type() {
    return DefenseRankType.Country;
  }

  protected get rowClass() {
    return DefenseCountryRankItem;
  }

  protected get columns() {
    return DefenseCountryRankItem.COLUMNS;
  }

  protected get headings() {
    // One heading for each of the four COLUMNS, in their order; the last stands over the award
    // boxes.
    return ['place', 'country', 'cities', 'award'] as const;
  }

  protected get rows() {
    return DefenseManager.getInstance().getRankList(DefenseRankType.Country);
  }

  protected get standing() {
    const { myCountryRank, myCountryOccupyNum } = DefenseManager.getInstance();
    return {
      caption: 'countryPlace',
      rank: myCountryRank,
      unranked: 'noCountryPlace',
      countCaption: 'countryCities',
      count: myCountryOccupyNum,
    } as const;
  }

  protected override active(): void {
    // One handler is enough for list and footer, as draw reads both anew.
    this.listen(DefenseManager.getInstance(), DefenseManager.UPDATE_DEFENSE_RANK_DATA, this.draw);
    super.active();
  }
}
