/*
 * Lets the player choose the sub-general for one general, from a page of free ones and a page of
 * those attached elsewhere. setPage fixes the general and the page, and showViewByPage and
 * updateList fill the list from the roster. A pick goes out through the cell, and the roster's
 * next UPDATE_DATA either closes the panel or refreshes the list.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { pickTabs } from '#generals/shared/pickTabs';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { SubMasterConst } from '../roster/SubMasterConst';
import { SubMasterManager } from '../roster/SubMasterManager';
import { word } from '../subTexts';
import { SubMasterWearItem } from './SubMasterWearItem';

/**
 * Means that no page is shown, so the next showViewByPage gets past its test for an unchanged
 * page.
 */
const NO_PAGE = -1;

/** The choice of the sub-general that a general carries: among the free ones, or those of other generals. */
export class SubMasterWearView extends PopPanel {
  private masterId: number;
  /** Whom he carried at the opening; 0 for nobody. */
  private formerId: number;
  private page: number;
  private tabs: TabBar;
  private list: ZorScroller<SubMasterWearItem>;
  private emptyGroup: Box;

  constructor() {
    super('', true, 1, -1);
    this.setSize(877, 639);
  }

  /**
   * Read afresh from the roster each time, so that it can be compared with formerId after an
   * update.
   */
  private get carriedId(): number {
    return SubMasterManager.getInstance().getVoByMasterId(this.masterId)?.id ?? 0;
  }

  /** `page` is one of `SubMasterConst`. */
  setPage(page: number, masterId: number): void {
    // The list leaves out the general's own sub-general, so for another general even the same page
    // must be built again.
    if (masterId !== this.masterId) this.page = NO_PAGE;
    this.masterId = masterId;
    // Needs the new masterId, from which carriedId is worked out.
    this.formerId = this.carriedId;
    // SubMasterWearItem reads this as the receiver when its button is tapped.
    SubMasterManager.getInstance().roleSelId = masterId;
    this.tabs.changePageOnly(page);
    this.showViewByPage(page);
  }

  protected override configUI(): void {
    this.page = NO_PAGE;
    this.tabs = this.add(pickTabs(word('free'), word('attached')), { x: -106, y: 30 });
    // setPage calls showViewByPage as well. A second call with the same page ends at once, so the
    // two ways do not disturb each other.
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.showViewByPage(this.tabs.page ?? NO_PAGE));
    this.list = this.add(new ZorScroller(SubMasterWearItem, 822, 593, 2, 4), { x: 28, y: 23 });
    this.emptyGroup = this.add(new Box(), { horizontalCenter: 0, y: 150, width: 402 });
    this.emptyGroup.add(new Image('master_2_json.noSubMaster_png'), { horizontalCenter: 0 });
    const toTavern = new SimpleButton('master_2_json.subMasterBtn_png');
    this.onTap(this.emptyGroup.add(toTavern, { horizontalCenter: 0, y: 250 }), () => {
      this.close();
      OpenLinkUtil.open(OpenLinkUtil.CODE_SUB_PUB);
    });
  }

  protected override active(): void {
    this.listen(SubMasterManager.getInstance(), SubMasterManager.UPDATE_DATA, () => {
      // A different sub-general means that the exchange has happened: opened with 0 and now 12,
      // the panel closes. Any other change of the roster only refreshes the offer.
      if (this.carriedId !== this.formerId) this.close();
      else this.updateList();
    });
  }

  protected override deActive(): void {
    // Without this, opening the same page again for the same general would leave the old list
    // standing.
    this.page = NO_PAGE;
  }

  private showViewByPage(page: number): void {
    if (page === this.page) return;
    this.page = page;
    this.list.dataProvider = [];
    this.updateList();
  }

  private updateList(): void {
    const roster = SubMasterManager.getInstance();
    const wantsAttached = this.page === SubMasterConst.PAGE_HAS_LOAD;
    // The comparison with 0 is made before the one with wantsAttached. For general 3, the attached
    // page keeps a generald of 5 but drops 0 and 3, and the free page keeps only 0.
    const offered = roster
      .getSubMasterList()
      .filter(({ generald }) => generald !== this.masterId && generald > 0 === wantsAttached);
    // Sorting in place is fine here, since filter has made a new array and the roster's own list
    // keeps its order.
    this.list.replaceAllDataProvider(offered.sort(roster.sortSubMaster));
    this.emptyGroup.visible = offered.length === 0;
  }
}
