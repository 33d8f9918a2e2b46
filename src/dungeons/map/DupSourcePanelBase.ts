/*
 * Fills a scrolling list with the cities that the manager names for an item. The row class comes
 * from the caller and must serve the same dungeon as `manager`, since each row asks its own
 * manager for state.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { DupSourceItemBase } from './DupSourceItemBase';
import type { DupTieredManagerBase } from './DupTieredManagerBase';
import { word } from './mapTexts';

/** Lists the cities of one dungeon in which an item is to be had. */
export class DupSourcePanelBase extends PopPanel {
  private list: ZorScroller<DupSourceItemBase>;

  constructor(
    private readonly manager: DupTieredManagerBase,
    rowClass: new () => DupSourceItemBase,
  ) {
    super('', true, 2, 1);
    this.setSize(616, 520);
    this.setTitle(word('sources'), true);
    this.setInnerBg(570, 418);
    this.list = this.add(new ZorScroller(rowClass, 570, 408), { x: 26, y: 82 });
  }

  /**
   * Replaces the whole list, so one panel can serve one item after another.
   */
  setData(itemTid: number): void {
    this.list.dataProvider = this.manager.getSourcesOf(itemTid);
  }
}
