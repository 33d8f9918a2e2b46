/*
 * Shows the awards of two rankings, countries and players, in one table that a tab bar switches.
 * The caller hands over both lists at once through setData, and a change of tab then picks the
 * other stored list without asking for anything again.
 */
import { TabBar } from '#ui/widgets/TabBar';
import type { RankAwardVo } from '../../common/map/RankAwardVo';
import { RankAwardPanelBase } from '../../common/panels/RankAwardPanelBase';
import { word } from './activityTexts';
import { MeleeRankAwardItem } from './MeleeRankAwardItem';
import { rankTabs } from './rankTabs';

/** What the places in an activity's rankings earn. */
export class MeleeStrikeAwardPanel extends RankAwardPanelBase<MeleeRankAwardItem> {
  private readonly tabs: TabBar;
  /** By tab. */
  private awards: readonly (readonly RankAwardVo[])[];

  constructor() {
    super({
      title: 'dupRankAwar',
      rowClass: MeleeRankAwardItem,
      placeHeading: word('rank'),
      awardHeading: word('award'),
    });
    this.note.text = word('awardNote');
    this.tabs = this.add(rankTabs(word('countryAwards'), word('playerAwards')), { x: 37, y: 78 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showTab, this);
  }

  setData(countries: readonly RankAwardVo[], players: readonly RankAwardVo[], tab = 0): void {
    this.awards = [countries, players];
    this.tabs.changeIndexOnly(tab);
    // Filled directly, so the table takes the new lists even when the tab stays the same.
    this.showTab();
  }

  private showTab(): void {
    // Tab 0 is the countries, tab 1 the players, in the order in which setData stores them.
    this.table.show(this.awards[this.tabs.index]);
  }
}
