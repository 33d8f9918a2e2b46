/*
 * Lists the ranking awards in a scroller, taking the bands from the manager, which has already
 * sorted them by index.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DupMilitaryManager } from './DupMilitaryManager';
import { DupMilitaryRankAwardItem } from './DupMilitaryRankAwardItem';

/** What each band of ranks earns in the military dungeon. */
export class DupMilitaryRankAwardPanel extends PopPanel {
  private list: ZorScroller<DupMilitaryRankAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(620, 564);
    this.setImgTitle('rank_award');
  }

  protected override configUI(): void {
    this.add(new Image('dupMilitarySkin_json.award_di_png'), { x: 23, y: 77 });
    this.list = this.add(new ZorScroller(DupMilitaryRankAwardItem, 566, 456), { x: 27, y: 81 });
    // The rows are 566 wide, exactly the width of the list, so there is nothing to scroll
    // sideways.
    this.list.scrollPolicyH = 'off';
  }

  protected override active(): void {
    // Read on activation, so the panel shows the table the manager holds at that time.
    this.list.dataProvider = DupMilitaryManager.getInstance().getRankConfigList();
  }
}
