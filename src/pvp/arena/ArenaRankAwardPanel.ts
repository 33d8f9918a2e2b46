/*
 * Lists the award bands of the arena's ranks in a table and writes the player's own rank beneath
 * it. Widgets are built once in configUI, while active fills them from ArenaManager on opening.
 */
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { ArenaManager } from './ArenaManager';
import { ArenaRankAwardItem } from './ArenaRankAwardItem';
import { word } from './arenaTexts';

/** What each band of the arena's ranks earns. */
export class ArenaRankAwardPanel extends PopPanel {
  private table: AwardBandTable<ArenaRankAwardItem>;
  private ownRank: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('dupRankAwar');
    this.setInnerBg(700, 435, 23, 121);
  }

  protected override configUI(): void {
    const tabs = this.add(new TabBar(5, true), { x: 37, y: 74 });
    tabs.setTabs([topTab(0, word('rankAwardTab'), 139, 47, 0)]);
    this.table = this.add(new AwardBandTable(ArenaRankAwardItem, word('rank'), word('award')), { x: 25, y: 123 });
    this.ownRank = this.add(new Label(), { y: 526, width: 746, size: 22, textAlign: 'center' });
  }

  /**
   * Nothing is requested or listened to here: the panel shows what the manager holds at this
   * moment, and a rank that changes while it is open appears at the next opening.
   */
  protected override active(): void {
    const { rankAwardList, myRank } = ArenaManager.getInstance();
    this.table.show(rankAwardList);
    // Rank 0 stands for a player without a rank and gets its own wording instead of a number.
    this.ownRank.htmlText = myRank === 0 ? word('unranked') : word('myRank', myRank);
  }
}
