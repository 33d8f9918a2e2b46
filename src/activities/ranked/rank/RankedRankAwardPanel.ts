/*
 * Shows the awards for places in a ranking as a table with a fixed header above a scrolling list.
 * The rows come from the ranking manager of the window's copy and are set again whenever the
 * window becomes active.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { RankedCopy } from '../RankedRow';
import { word } from '../rankedTexts';
import { RankedRankAwardItem } from './RankedRankAwardItem';

/** What the places of a ranked activity earn. */
export class RankedRankAwardPanel extends PopPanel {
  declare readonly copy: RankedCopy;
  private list: ZorScroller<RankedRankAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('bossAward');
    this.setInnerBg(699, 479);
  }

  protected override configUI(): void {
    addHeader(this, { x: 26, y: 79, width: 693 }, [238], { 110: word('place'), 450: word('award') });
    // The list starts at y 115, below the header that begins at 79. Its row class is not bound to
    // a copy, because the rows get everything from their data.
    this.list = this.add(new ZorScroller(RankedRankAwardItem, 695, 435), { x: 25, y: 115 });
    this.list.set({ scrollPolicyH: 'off', scrollPolicyV: 'on' });
  }

  protected override active(): void {
    this.list.dataProvider = this.copy.Rank.getInstance().getRankAwardList();
  }
}
