import { MallConst, StoreConst } from '#protocol';

const PAGES = {
  VIEW_PAGE_GOLD: 1,
  VIEW_PAGE_COIN: 2,
  VIEW_PAGE_WAR: 3,
  VIEW_PAGE_SOUL: 4,
  VIEW_PAGE_HORSE: 5,
  VIEW_PAGE_TOWER: 6,
  VIEW_PAGE_TUPO: 7,
  VIEW_PAGE_GOD_EQUIP: 8,
  VIEW_PAGE_MELEE_MONEY: 9,
  VIEW_PAGE_SUB_MASTER: 10,
  VIEW_PAGE_GOD_CLOTH: 11,
} as const;

/** What the window's pages show. The mall and the stores number their own pages differently. */
const MALL_PAGES = new Map<number, number>([
  [PAGES.VIEW_PAGE_GOLD, MallConst.VIEW_PAGE_GOLD],
  [PAGES.VIEW_PAGE_COIN, MallConst.VIEW_PAGE_COIN],
  [PAGES.VIEW_PAGE_WAR, MallConst.VIEW_PAGE_WAR],
]);
const STORES = new Map<number, number>([
  [PAGES.VIEW_PAGE_SOUL, StoreConst.VIEW_INDEX_SOUL],
  [PAGES.VIEW_PAGE_HORSE, StoreConst.VIEW_INDEX_HORSE],
  [PAGES.VIEW_PAGE_TUPO, StoreConst.VIEW_INDEX_TUPO],
  [PAGES.VIEW_PAGE_GOD_EQUIP, StoreConst.VIEW_INDEX_GOD_EQUIP],
  [PAGES.VIEW_PAGE_MELEE_MONEY, StoreConst.VIEW_INDEX_MELEE_MONEY],
  [PAGES.VIEW_PAGE_SUB_MASTER, StoreConst.VIEW_INDEX_SUB_MASTER],
  [PAGES.VIEW_PAGE_GOD_CLOTH, StoreConst.VIEW_INDEX_GOD_CLOTH],
]);

const pageShowing = (shown: ReadonlyMap<number, number>, value: number) =>
  [...shown.keys()].find((page) => shown.get(page) === value) ?? -1;

/** The pages of the shop window. */
export const ShopConst = {
  ...PAGES,
  /** In the order of their tabs. */
  ALL_PAGES: Object.values<number>(PAGES),

  /** The window's page for a page of the mall, or for a store; -1 where it has none. */
  getTypeByMallType: (mallPage: number) => pageShowing(MALL_PAGES, mallPage),
  getTypeByStoreType: (store: number) => pageShowing(STORES, store),

  /** The other way round; nothing for a page that shows something else. */
  getMallTypeByType: (page: number) => MALL_PAGES.get(page),
  getStoreTypeByType: (page: number) => STORES.get(page),
} as const;
