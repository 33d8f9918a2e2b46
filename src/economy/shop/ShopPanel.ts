/*
 * Maps a page of the shop window to a mall page or a store through ShopConst, and from that
 * chooses the body, the goods, the title and the currencies. A page with neither belongs to the
 * tower mall. The base class reads the tabs and bodies from here, while setPage fills the right
 * body before it lets the base switch to it.
 */
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { MoneyType } from '#protocol';
import type { PopTabView } from '#ui/base/PopTabView';
import { languageTexts } from '#ui/util/languageTexts';
import type { TabData } from '#ui/widgets/TabData';
import { goldAnd } from '../CurrencyTabPanelBase';
import { MallConst } from '../mall/MallConst';
import { MallPanel } from '../mall/MallPanel';
import { ShopPanelBase } from '../ShopPanelBase';
import { shopWord } from '../shopTexts';
import { StoreConst } from '../store/StoreConst';
import { StoreManager } from '../store/StoreManager';
import { StorePanel } from '../store/StorePanel';
import { TowerMallPanel } from '../tower/TowerMallPanel';
import { ShopConst } from './ShopConst';
import { ShopManager } from './ShopManager';

const word = languageTexts({ goldTab: 336, coinTab: 337, warTab: 340 });

/** The other tabs are named after their stores. */
const TITLES: Record<number, (() => string) | undefined> = {
  // The titles are functions, so the word is looked up when a tab is built and not when this
  // module loads.
  [ShopConst.VIEW_PAGE_GOLD]: () => word('goldTab'),
  [ShopConst.VIEW_PAGE_COIN]: () => word('coinTab'),
  [ShopConst.VIEW_PAGE_WAR]: () => word('warTab'),
  [ShopConst.VIEW_PAGE_TOWER]: () => shopWord('towerTab'),
  [ShopConst.VIEW_PAGE_MELEE_MONEY]: () => shopWord('meleeTab'),
};

/** The function without which a page has no tab. */
const GATES: Record<number, number | undefined> = {
  [ShopConst.VIEW_PAGE_WAR]: FunctionOpenConst.FUNOPEN_DUP_EXPEDITION,
  [ShopConst.VIEW_PAGE_TUPO]: FunctionOpenConst.FUNOPEN_MASTER_TUPO,
  [ShopConst.VIEW_PAGE_GOD_EQUIP]: FunctionOpenConst.FUNOPEN_GOD_AWAKEN,
  [ShopConst.VIEW_PAGE_MELEE_MONEY]: FunctionOpenConst.FUNOPEN_MELEE,
  [ShopConst.VIEW_PAGE_SUB_MASTER]: FunctionOpenConst.FUNOPEN_SUB_MASTER,
  [ShopConst.VIEW_PAGE_GOD_CLOTH]: FunctionOpenConst.FUNOPEN_GOD_CLOTH_AWAKEN,
};

function isOffered(page: number): boolean {
  const gate = GATES[page];
  // A page without an entry in GATES is offered to everyone; gold, coin and tower are such pages.
  return gate === undefined || FunctionOpenManager.getInstance().isOpen(gate);
}

const titleOf = (page: number) =>
  TITLES[page]?.() ?? StoreConst.getTabNameByType(ShopConst.getStoreTypeByType(page) ?? 0);

/** The one window of the mall, the refreshing stores and the tower mall. Its eleven pages share three bodies. */
export class ShopPanel extends ShopPanelBase {
  private mall: MallPanel;
  private store: StorePanel;
  private tower: TowerMallPanel;

  constructor() {
    super('mall');
  }

  protected get manager(): ShopManager {
    return ShopManager.getInstance();
  }

  protected get tabDatas(): TabData[] {
    // The gates are asked each time the tabs are read, so a function opened in the meantime brings
    // its tab at the next reading.
    return ShopConst.ALL_PAGES.filter(isOffered).map((page) => this.tab(page, titleOf(page)));
  }

  /** A value that is no page shows the gold page. `tid` is the item wanted on the tower page, shown already or not. */
  override setPage(wanted: number, tid?: number): void {
    const page = ShopConst.ALL_PAGES.includes(wanted) ? wanted : ShopConst.VIEW_PAGE_GOLD;
    const [mallPage, store] = [ShopConst.getMallTypeByType(page), ShopConst.getStoreTypeByType(page)];
    // Before the body comes onto the stage, so that it starts with the right goods.
    if (mallPage) this.mall.setPage(mallPage);
    else if (store) this.store.setPage(store);
    else this.tower.setPage(tid);
    super.setPage(page);
  }

  protected initClasss(): void {
    // Each body is built once and kept. Going from the gold page to the coin page therefore
    // changes the goods inside the same MallPanel.
    this.mall = new MallPanel();
    this.store = new StorePanel();
    this.tower = new TowerMallPanel();
  }

  protected override createPage(page: number): PopTabView {
    // Must choose in the same order as setPage, mall before store before tower, or the goods would
    // go to one body while another is shown.
    if (ShopConst.getMallTypeByType(page)) return this.mall;
    return ShopConst.getStoreTypeByType(page) ? this.store : this.tower;
  }

  protected moneyTypesOf(page: number): number[] | undefined {
    const [mallPage, store] = [ShopConst.getMallTypeByType(page), ShopConst.getStoreTypeByType(page)];
    if (mallPage) return goldAnd(MallConst.getMoneyTypeByType(mallPage));
    if (!store) return [MoneyType.GOLD_COIN];
    // Stays undefined until the base data of the store is known, so the currencies of such a page
    // are left open until then.
    return StoreManager.getInstance().getStoreBaseVoByType(store) && goldAnd(StoreConst.getMoneyTypeByType(store));
  }

  protected override active(): void {
    super.active();
    // The store data may come while the window is already shown, and a store page that had no
    // currencies until then gets them now.
    this.listen(StoreManager.getInstance(), StoreManager.UPDATE_CONFIG, this.updateCurrencies);
  }
}
