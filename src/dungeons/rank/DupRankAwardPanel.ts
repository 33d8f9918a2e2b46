/*
 * Shows the bands of ranks with their awards, and the player's own rank below them. The rank
 * reaches the rows by way of `DupMainManager`: `setData` stores it there, and a row reads it back
 * when it draws itself. `setData` writes to the table and the label that `configUI` makes, so the
 * panel must have been built before.
 */
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { DupMainManager } from '../main/DupMainManager';
import { DupRankAwardItem } from './DupRankAwardItem';
import type { DupRankAwardVo } from './DupRankAwardVo';
import { RANK_GREY, word } from './rankTexts';

/** What each band of ranks earns in a dungeon; the player's own band is marked. */
export class DupRankAwardPanel extends PopPanel {
  private table: AwardBandTable<DupRankAwardItem>;
  private ownRank: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('dupRankAwar');
    this.setInnerBg(700, 435, 23, 121);
  }

  setData(rows: readonly DupRankAwardVo[], myRank = 0): void {
    // Must come before the rows are shown: a row compares its band with this value as its data
    // arrives.
    DupMainManager.getInstance().currDupRank = myRank;
    this.table.show(rows);
    this.ownRank.htmlText = myRank === 0 ? word('noRank') : word('myRank', myRank);
  }

  protected override configUI(): void {
    const tabs = this.add(new TabBar(5, true), { x: 37, y: 74 });
    tabs.setTabs([topTab(0, word('awardTab'), 139, 47, 0)]);
    this.table = this.add(new AwardBandTable(DupRankAwardItem, word('band'), word('award')), { x: 25, y: 123 });
    const look = { y: 526, size: 22, textColor: RANK_GREY };
    this.ownRank = this.add(new Label(), { x: 100, ...look });
    this.add(new Label(word('awardNote')), { x: 450, ...look });
  }
}
