/*
 * Shows the bag page by page and keeps grid, selection and detail pane in step with BagManager.
 * While the window is open, a full load leads to a rebuild, and a change list leads to a patch of
 * single cells or, where that would not do, to a rebuild. The fields for page and selection carry
 * the state from one rebuild to the next, so setPage may be called before open. Every selection,
 * by tap or after a rebuild, ends in select, which also feeds the detail pane. Requests to tidy
 * leave through GameDispatcher.
 */
import { MoneyTopView } from '#city/shared/MoneyTopView';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import type { Grid } from '#engine';
import { GuideConst, INDEX_4 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { BagType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { sideTab } from '#ui/widgets/tabLooks';
import { type BagChange, BagManager } from '../BagManager';
import { BagTabType } from '../BagTabType';
import type { PropsVo } from '../PropsVo';
import { BagGrid } from './BagGrid';
import { BagShowDetailsView } from './BagShowDetailsView';
import { bagWord, type Word, word } from './bagTexts';

/**
 * The order here is the order of the tabs on the bar. The tip icons are set by the same list.
 */
const TABS: [page: BagTabType, title: Word][] = [
  [BagTabType.PROPS, 'props'],
  [BagTabType.EQUIP, 'equipment'],
  [BagTabType.JEWEL, 'gems'],
  [BagTabType.DEBRIS, 'debris'],
  [BagTabType.HORSE, 'mounts'],
  [BagTabType.GOD_EQUIP, 'godEquipment'],
  [BagTabType.GOD_CLOTH, 'godArmour'],
];

/** The selection outlives a rebuild only while all of these stay as they were. */
const IDENTITY = ['tid', 'color', 'stoneLv', 'useLvl', 'strengthenLv', 'id', 'pos'] as const;

/**
 * Later entries lie over earlier ones. The 112 wide box at x 1038 is centred in the 170 wide one
 * at 1009: both have their middle at 1094.
 */
const BACKDROP: [source: string, Grid | null, x: number, y: number, width: number, height: number][] = [
  ['bgSkin_json.bg_panel_1_png', [15, 17, 1, 1], 127, 15, 1140, 621],
  ['bgSkin_json.bg_1_png', [8, 9, 2, 2], 146, 35, 790, 580],
  ['bgSkin_json.bg_1_png', [8, 9, 2, 2], 940, 35, 308, 580],
  ['bgSkin_json.bg_2_png', [10, 5, 1, 1], 949, 61, 289, 545],
  ['itemSkin_json.item_box_4_png', null, 1009, 52, 170, 170],
  ['itemSkin_json.item_box_1_png', null, 1038, 85, 112, 112],
  ['bgSkin_json.bg_9_png', [84, 0, 2, 41], 974, 43, 239, 41],
];

/** The bag window: the items by tab, and the details of the selected one. */
export class BagPanel extends PopPanel {
  static readonly BAG_FULL = 'BAG_FULL';

  private page: BagTabType;
  /** A copy of the selected item. */
  private selection: PropsVo | undefined;
  private grid: BagGrid;
  private tabBar: TabBar<BagTabType>;
  private emptyTip: Image;
  private details: BagShowDetailsView;
  private readonly capacityLabel: Label;

  constructor() {
    super('', false, -1, 1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('bag');
    this.openSound = 'click_bag';
    this.capacityLabel = new Label().set({ x: 150, y: 24, size: 20 });
    // Without a top strip the optional chain stops before its arguments, so the next line would
    // not even create a MoneyTopView.
    this.gTopStrip?.content.add(this.capacityLabel);
    this.gTopStrip?.content.add(new MoneyTopView(), { x: 960, y: 9 });
  }

  static getInstance(): BagPanel {
    return singleton(BagPanel);
  }

  get curBagType(): BagType {
    return BagType.BAG;
  }

  /** Says what the next rebuild shows. */
  setPage(page?: BagTabType | null, item?: PropsVo): void {
    this.page = page ?? BagTabType.PROPS;
    // The copy keeps the values from the time of selection. With the live record, a later change
    // of pos or strengthenLv would go unnoticed, since the item would be compared with itself.
    this.selection = item?.clone();
    this.tabBar.changePageOnly(this.page);
  }

  /** Rebuilds grid and selection; without `reset` the scroll position stays. */
  updateViewHandler(reset = true): void {
    // The grid comes first because the steps below read its items, and the guide comes last
    // because it needs the pane that the selection brings up.
    this.grid.rebuild(this.page, reset);
    // Empty cells count as well: a bag without items still gets 24 cells on the first page, and
    // the tip stays hidden there.
    this.emptyTip.visible = this.grid.items.length === 0;
    this.drawCapacity();
    this.updateSelectItem();
    if (this.page === BagTabType.DEBRIS) this.showGuide();
  }

  protected override configUI(): void {
    this.page = BagTabType.PROPS;
    for (const [source, grid, x, y, width, height] of BACKDROP)
      this.add(new Image(source, grid), { x, y, width, height });
    this.grid = this.add(new BagGrid(), { x: 145, y: 42 });
    this.grid.setClickItemCall(this, this.select);
    this.emptyTip = this.add(new Image('itemSkin_json.noPropsTip_png'), { x: 340, y: 200, visible: false });
    this.tabBar = this.add(new TabBar<BagTabType>(8, false, 0xc9b38f), { x: 15, y: -10, scrollPolicy: false });
    this.tabBar.setScrollerSize(117, 600);
    this.tabBar.setTabs(TABS.map(([page, title]) => sideTab(page, word(title))));
    this.tabBar.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    this.details = this.add(new BagShowDetailsView(), { x: 940, y: 35 });
  }

  /**
   * The listeners are set before a tidy is requested, so that its answer finds them. Tabs and
   * cells are then drawn once from the present state, since the events tell only of later changes.
   */
  protected override active(): void {
    const bag = BagManager.getInstance();
    this.listen(bag, BagManager.BAG_UPDATE, ({ data }) => this.onBagUpdateListNow(data));
    // The flag is turned round: a load that answers a tidy keeps the scroll position, any other
    // goes back to the top.
    this.listen(bag, BagManager.BAG_INIT, ({ data: isTidied }) => this.updateViewHandler(!isTidied));
    this.listen(bag, BagManager.FLAG_VALUE_CHANGE, this.onFlagValuChangeHandler);
    this.tidyIfChanged();
    this.updateViewHandler();
    this.onFlagValuChangeHandler();
    if (!bag.checHasExpired()) return;
    Alert.ask({
      text: word('askClearExpired'),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      onOk: () => askForTidy({ isDelExpired: 1 }),
    });
  }

  private onTabChangeHandler(): void {
    if (this.tabBar.page === this.page) return;
    // No item is passed, so the old selection is dropped and the new page starts on its first
    // cell.
    this.setPage(this.tabBar.page);
    this.updateViewHandler();
    this.tidyIfChanged();
  }

  private onFlagValuChangeHandler(): void {
    for (const [page] of TABS) {
      this.tabBar.setTipIconByPage(page, BagManager.getInstance().getFlagValue(page) !== 0, -93);
    }
  }

  /**
   * Narrows the change to the shown page and then chooses between patch and rebuild. A gem removed
   * while another page is shown gives empty lists: no cell changes, but the capacity is redrawn
   * and a tidy requested.
   */
  private onBagUpdateListNow(change: BagChange): void {
    const shown = (items: PropsVo[]) => items.filter((item) => BagManager.getInstance().isCurTabType(item, this.page));
    const [addList, delList] = [shown(change.addList), shown(change.delList)];
    // This looks at the whole change, not at the shown page. If items only changed, in count for
    // instance, the page is rebuilt in place and no tidy is requested.
    const isSameItems = change.addList.length === 0 && change.delList.length === 0;
    // An addition counts its cell without the gaps, so next to a deletion it would cover an item.
    if (isSameItems || (addList.length > 0 && delList.length > 0)) {
      this.updateViewHandler(false);
      return;
    }
    this.grid.patch(this.page, {
      addList,
      delList,
      plusList: shown(change.plusList),
      updateList: shown(change.updateList),
    });
    this.drawCapacity();
    // A deletion may have taken the selected item, so the selection is searched again. No tidy is
    // requested here, which lets the gap stay under the player's finger instead of moving the
    // other cells.
    if (delList.length > 0) this.updateSelectItem();
    else askForTidy();
  }

  /**
   * Looks for the cell whose item equals the copy in every field of IDENTITY. If item 9 at index 8
   * gets a new count, it is still found, as count is not among the fields; if its pos changes, the
   * search gives -1 and cell 0 is selected.
   */
  private updateSelectItem(): void {
    const { selection } = this;
    const isSelection = (item?: PropsVo) => item && IDENTITY.every((field) => item[field] === selection?.[field]);
    const found = this.grid.items.findIndex(({ gPropsVo }) => isSelection(gPropsVo));
    // Raising -1 to 0 matters for more than the default: at(-1) in select would pick the last
    // cell.
    this.select(Math.max(found, 0));
  }

  /**
   * Serves taps and rebuilds alike. An empty cell or a page without cells clears the copy, sets
   * the grid's index to -1 and hides the details.
   */
  private select(index: number): void {
    const item = this.grid.items.at(index)?.gPropsVo;
    this.selection = item?.clone();
    this.grid.itemIndex = item ? index : -1;
    this.details.setData(item);
  }

  private drawCapacity(): void {
    // These numbers cover the whole bag, whatever page is shown.
    const { items, capacity, isFull } = BagManager.getInstance();
    const used = HtmlUtil.color(`${items.size}/${capacity}`, isFull ? ColorUtil.RED_STR : ColorUtil.WHITE_STR);
    this.capacityLabel.htmlText = `${HtmlUtil.color(bagWord('capacity'), '#a8957c')} ${used}`;
  }

  private tidyIfChanged(): void {
    const { isNeedTidyHash } = BagManager.getInstance();
    if (!isNeedTidyHash[BagType.BAG]) return;
    // The mark is taken back before the request goes out, so one change leads to one request,
    // however often tabs are switched afterwards.
    isNeedTidyHash[BagType.BAG] = false;
    askForTidy();
  }

  /**
   * Runs on the debris page after each rebuild. An open guide is closed first, then the arrow is
   * set on the use button, provided that the guide stands at the right index and a pane exists.
   */
  private showGuide(): void {
    const guide = GuideManager.getInstance();
    if (!guide.checkNeedGuide(GuideConst.GUIDE_INDEX_4)) return;
    GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
    if (guide.guideIndex !== INDEX_4.index_2 || !this.details.pane) return;
    GuideUtil.pointAt(this.details.pane.useButton, { size: { width: 134, height: 67 } });
    // Moving on here keeps the next rebuild from pointing at the button again.
    guide.guideIndex++;
  }
}

function askForTidy(options?: { isDelExpired: 1 }): void {
  // Spreading undefined adds nothing, so a plain tidy carries the type alone.
  GameDispatcher.getInstance().emit(EventName.SEND_BAG_TIDY, { type: BagType.BAG, ...options });
}
