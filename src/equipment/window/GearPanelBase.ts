import type { Box } from '#engine';
import { hearBag } from '#items/shared/hearBag';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { TabData } from '#ui/widgets/TabData';
import type { GearListViewBase } from './GearListViewBase';

const PAGE_PLACE = { x: 290, y: 84 };
const TAB = { width: 124, height: 64 };

/** The left 340 x 567 of the pages' room, where the selected thing is shown. */
export interface GearShowView extends Box {
  updateData(): void;
}

/**
 * A growth window: a list, the show view, the pages and their tabs. A subclass gives `tabDatas` (of `makeTab`),
 * `initClasss` and `hasTabDot`, and in `active` calls `refresh` on whatever else changes its records.
 */
export abstract class GearPanelBase extends PopTabPanel {
  constructor(
    title: string,
    protected readonly listView: GearListViewBase,
    protected readonly showView: GearShowView,
  ) {
    super('', true, 2, 1, false);
    this.setSize(1237, 681);
    this.setImgTitle(title);
    this.setInnerBg(1082, 581, 23, 77);
    this.add(listView, { x: 27, y: 86 });
    this.addChildAt(showView.set(PAGE_PLACE), this.getChildIndex(this.gTabGroup));
  }

  /** `param` is a list of the id to select, 0 for the first; without it the selection stays. */
  override showPanel(page?: number, param: unknown = null): void {
    // Before the page comes, which then starts from the new selection.
    this.listView.setPage(Array.isArray(param) ? param[0] : undefined);
    this.updateTabBtns();
    super.showPanel(page, param);
    this.updateTabFlag();
  }

  updateTabFlag(): void {
    for (const { page } of this.gTabDatas) {
      if (page !== undefined) this.gTabBtns.setTipIconByPage(page, this.hasTabDot(page));
    }
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(4, 0, 0);
    this.setTabBtnPos(1101, 86);
    this.setTabGroupPos(PAGE_PLACE.x, PAGE_PLACE.y);
  }

  protected override active(): void {
    this.whileActive(hearBag(this.refresh, this));
    this.refresh();
  }

  protected override deActive(): void {
    this.dropPage();
  }

  protected makeTab(label: string, page: number): TabData {
    const [up, selected] = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'];
    return new TabData(TAB.width, TAB.height, label, up, selected, false, 24, false, page);
  }

  /** Redraws the list in place, the show view and the tabs' dots. */
  protected refresh(): void {
    this.listView.updateDataProvider();
    this.onSelectionChange();
  }

  protected onSelectionChange(): void {
    this.showView.updateData();
    this.updateTabFlag();
  }

  protected abstract hasTabDot(page: number): boolean;
}
