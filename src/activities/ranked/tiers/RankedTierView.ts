/*
 * Lists the tiers on a page of the activity's window. The rows are bound to the page's own copy,
 * and the list is filled from that copy's Tiers manager when the page becomes active and again at
 * each UPDATE_DATA.
 */
import { forCopy } from '#core/lib/forCopy';
import { ZorScroller } from '#ui/base/ZorScroller';
import { RankedPageBase } from '../RankedPageBase';
import type { TiersCopy } from '../RankedRow';
import { RankedTierBaseManager } from './RankedTierBaseManager';
import { RankedTierItem } from './RankedTierItem';

const LIST = { x: 270, y: 108, width: 884, height: 482 };

/** The tiers that the score of a ranked activity reaches. */
export class RankedTierView extends RankedPageBase {
  declare readonly copy: TiersCopy;
  private list: ZorScroller<RankedTierItem>;

  protected override configUI(): void {
    super.configUI();
    const list = new ZorScroller(forCopy(RankedTierItem, this.copy), LIST.width, LIST.height, 0, 2);
    this.list = this.add(list, LIST);
    this.list.scrollPolicyH = 'off';
    this.addShade(LIST);
  }

  protected override active(): void {
    super.active();
    const manager = this.copy.Tiers.getInstance();
    // Reads exchangeList anew at each update, so an array that the manager has since replaced is
    // shown too.
    this.listen(manager, RankedTierBaseManager.UPDATE_DATA, () => {
      this.list.replaceAllDataProvider(manager.exchangeList);
    });
    this.list.dataProvider = manager.exchangeList;
  }
}
