/*
 * Keeps one smelting page on show behind a row of tabs, with the money plate and the store button
 * following it. A page change runs through `setPage`: the old view leaves the stage, the manager
 * learns the new page, and then the base class shows the next view. The views are singletons
 * picked by `viewOf`, and the item pages share one of them, so what that view lists comes from the
 * manager's `type`. Page changes and money changes both end in `updateMoney`.
 */
import { MoneyManager } from '#city/MoneyManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box, type Point } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { TabData } from '#ui/widgets/TabData';
import { sideTab } from '#ui/widgets/tabLooks';
import { CurrencyTabPanelBase, goldAnd } from '../CurrencyTabPanelBase';
import { addFurnaceFrame, FURNACE_WINDOW } from '../hub/furnaceWindow';
import { SmeltGoodView } from './pages/SmeltGoodView';
import { SmeltMasterView } from './pages/SmeltMasterView';
import { SmeltSubMasterView } from './pages/SmeltSubMasterView';
import { SmeltConst } from './SmeltConst';
import { SmeltManager } from './SmeltManager';
import { GUIDED_PAGE, guideToQuickSelect, guideToTab } from './smeltGuide';
import { type Word, word } from './smeltTexts';

const { FUNOPEN_SUB_MASTER, FUNOPEN_GOD_AWAKEN, FUNOPEN_MASTER_TUPO } = FunctionOpenConst;

/** The equipment fragments have none. */
const TABS: readonly [page: number, title: Word, gate?: number][] = [
  [SmeltConst.PAGE_MASTER, 'masterTab'],
  [SmeltConst.PAGE_SUB_MASTER, 'subMasterTab', FUNOPEN_SUB_MASTER],
  [SmeltConst.PAGE_EQUIP, 'equipTab'],
  [SmeltConst.PAGE_HORSE, 'horseTab'],
  [SmeltConst.PAGE_GOD_EQUIP, 'godEquipTab', FUNOPEN_GOD_AWAKEN],
  [SmeltConst.PAGE_SOUL, 'soulTab', FUNOPEN_MASTER_TUPO],
  [SmeltConst.PAGE_MASTER_DEBRIS, 'masterDebrisTab'],
  [SmeltConst.PAGE_SUB_MASTER_DEBRIS, 'subMasterDebrisTab', FUNOPEN_SUB_MASTER],
  [SmeltConst.PAGE_HORSE_DEBRIS, 'horseDebrisTab'],
];

/** A scrolling tab bar keeps this much room before its window. */
const ARROW_ROOM = 42;

/** The window of smelting: tabs, one page, and the page's currency with the way into its store. */
export class SmeltPanel extends CurrencyTabPanelBase {
  readonly mallBtn: SimpleButton;
  private readonly moneyGroup: Box;
  private readonly moneyLine: MoneyLine;

  constructor() {
    super('smelt', -1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    // Made here, to lie above the pages.
    this.moneyGroup = this.add(new Box(), { x: 540, y: 550, width: 270, height: 46, touchable: false });
    this.moneyGroup.add(new Image('smeltSkin_json.plate_png', [20, 0, 56, 32]), {
      percentWidth: 100,
      percentHeight: 100,
    });
    this.moneyLine = this.moneyGroup.add(new MoneyLine(), { horizontalCenter: 0, verticalCenter: 0 });
    this.mallBtn = this.add(new SimpleButton('smeltSkin_json.mallBtn_png'), { x: 830, y: 520 });
    this.onTap(this.mallBtn, this.openStore);
  }

  /**
   * While no view is shown this passes on the falsy `currentView`, so a caller has to test the
   * result before using it.
   */
  get currentPage() {
    return this.currentView && viewOf(this.gCurPage);
  }

  /**
   * The gates are asked at each read, so a function that has opened since the last read brings its
   * tab with it. Entries without a gate are offered unconditionally.
   */
  protected get tabDatas(): TabData[] {
    const isOffered = (gate?: number) => gate === undefined || FunctionOpenManager.getInstance().isOpen(gate);
    return TABS.filter(([, , gate]) => isOffered(gate)).map(([page, title]) => sideTab(page, word(title)));
  }

  /**
   * The manager files its flags under page numbers, the same numbers the tabs carry.
   */
  protected override get flags(): SmeltManager {
    return SmeltManager.getInstance();
  }

  protected override get dotOffset(): Point {
    return { x: -92, y: -2 };
  }

  /**
   * Asking for the page already shown skips the removal and the TYPE_CHANGE event, but still
   * passes through the base class. Going from equipment to horses counts as a change although both
   * use the same view object, which therefore leaves the stage as well.
   */
  override setPage(page: number): void {
    if (page !== this.gCurPage) {
      // It leaves first, with its selection: those ids mean something else on the next page.
      this.currentView?.removeFromParent();
      // Set before the base class shows the page, because the manager's lists and settings default
      // to this value; set later, the incoming view could read those of the page just left.
      SmeltManager.getInstance().type = page;
    }
    super.setPage(page);
    this.gTabBtns.revealSelected();
    this.updateMoney();
  }

  protected override configUI(): void {
    addFurnaceFrame(this);
  }

  protected override initTabDatas(): void {
    const { tabs, page } = FURNACE_WINDOW;
    this.setTabBtnFormat(tabs.gap, tabs.width, tabs.height);
    // The bar starts higher by the room it keeps: with `tabs.y` at 100 it begins at 58, and the 42
    // before its window bring the first tab back to 100.
    this.setTabBtnPos(tabs.x, tabs.y - ARROW_ROOM);
    this.setTabGroupPos(page.x, page.y);
  }

  /** Pages share their views: see `createPage`. */
  protected initClasss(): void {}

  /**
   * Nothing is created for a second item page: asking for horses after equipment returns the same
   * object.
   */
  protected override createPage(page: number): Box {
    return viewOf(page);
  }

  /**
   * A currency of 0 or less means the page has none of its own, and the default set is shown
   * instead.
   */
  protected moneyTypesOf(page: number): readonly number[] {
    const moneyType = SmeltConst.getMoneyTypeByType(page);
    return moneyType > 0 ? goldAnd(moneyType) : MoneyManager.DEFAULT;
  }

  protected override active(): void {
    super.active();
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.updateMoney);
    // The listener reports later changes only, so the present amount is drawn once here.
    this.updateMoney();
    // A tab that is selected already takes no tap.
    if (this.gCurPage === GUIDED_PAGE) guideToQuickSelect(viewOf(GUIDED_PAGE).quickSelectButton);
    else guideToTab(this.tabOf(GUIDED_PAGE));
  }

  /**
   * The base handler goes first, so that `gCurPage` names the chosen page when its quick-select
   * button is looked up.
   */
  protected override onTabChangeHandler(): void {
    super.onTabChangeHandler();
    guideToQuickSelect(viewOf(this.gCurPage).quickSelectButton);
  }

  /**
   * The place has to be looked up because closed tabs shift the others: without the sub-general
   * tab, equipment stands second and not third. The page must be among the tabs offered.
   */
  private tabOf(page: number): Box {
    return this.gTabBtns.getTabBtns()[this.gTabBtns.getIndexByPage(page)];
  }

  /**
   * Without a currency the plate and the button are hidden together, and the line keeps its old
   * text unseen.
   */
  private updateMoney(): void {
    const moneyType = SmeltConst.getMoneyTypeByType(this.gCurPage);
    this.moneyGroup.visible = this.mallBtn.visible = moneyType > 0;
    if (moneyType <= 0) return;
    const amount = MoneyUtil.formatMoney2(MoneyUtil.getMoneyCountByType(moneyType));
    this.moneyLine.setData(`${MoneyUtil.getMoneyNameByType(moneyType)}：`, moneyType, amount);
  }

  /**
   * A page without a store index makes the tap do nothing. The test is against undefined, so that
   * index 0 still opens its store.
   */
  private openStore(): void {
    const index = SmeltConst.getStoreByType(this.gCurPage);
    if (index !== undefined) GameDispatcher.getInstance().emit(EventName.OPEN_STORE_PANEL, { index });
  }
}

/**
 * Whatever is not one of the two roster pages falls through to the item view.
 */
function viewOf(page: number) {
  if (page === SmeltConst.PAGE_MASTER) return singleton(SmeltMasterView);
  return page === SmeltConst.PAGE_SUB_MASTER ? singleton(SmeltSubMasterView) : singleton(SmeltGoodView);
}
