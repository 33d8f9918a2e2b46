/*
 * Defines the stores whose goods are drawn from a pool: what each offers, in which money, and what
 * a refresh costs. Compact rows pass through `store`, which prices them in one currency over the
 * shared defaults, and two entries are then overlaid with other refresh terms. Goods ids start
 * again at 1 in each store, so an id means something only together with the store's `type`.
 */
import { MoneyType, StoreConst } from '#protocol';
import { type Listed, pricedIn, TAG } from './goods';
import { REFRESH_ITEM } from './refreshItem';

/** The smelting guide buys this goods of the soul store with what its one fragment yields. */
export const SOUL_GUIDE_GOODS = 8;
/**
 * The row of the soul store takes its price from this constant, so the guide and the store cannot
 * drift apart. Raising it beyond the yield of one fragment would leave the guide unable to pay.
 */
export const SOUL_GUIDE_PRICE = 20;

/** A `buyLimit` of 0 is none. */
const USUAL = { state: 0, buyLimit: 1 };

/** A store draws its goods from `pool`; those of `always` are never left out. */
const store = (type: number, payType: number, rows: Listed<typeof USUAL>[], always: number[] = []) => {
  // `always` lists goods ids, the first number of a row, and not item ids. An id given there
  // should also stand in `rows`, as nothing here checks it.
  return {
    type,
    pool: pricedIn(payType, USUAL, rows),
    always,
    refreshItem: REFRESH_ITEM,
    refreshItemNum: 1,
    takesGold: true,
  };
};

/**
 * Must be spread after the result of `store`, because the later spread wins: it replaces the
 * refresh item, raises the number from 1 to 2 and turns gold off.
 */
const onlyBy = (refreshItem: number) => ({ refreshItem, refreshItemNum: 2, takesGold: false });

/**
 * Options left out of a row fall back to `USUAL`, so a row without a `buyLimit` may be bought
 * once. Two currencies, `SOUL` and `GOD_EQUIP`, each serve two stores, so a price changed in one
 * store should be weighed against the other. A cheap tag is only a label and the price must bear
 * it out: in the `TUPO` store ten pieces cost 900, where ten single ones would come to 1000.
 */
export const stores = [
  store(
    StoreConst.VIEW_INDEX_SOUL,
    MoneyType.SOUL,
    [
      [1, 141010, 5, 500, { state: TAG.rare }],
      [2, 141002, 5, 500],
      [3, 141003, 5, 250, { state: TAG.recommended }],
      [4, 141011, 5, 250],
      [5, 141064, 5, 250, { buyLimit: 2 }],
      [6, 140001, 10, 400],
      [7, 110003, 1, 60, { buyLimit: 0 }],
      [SOUL_GUIDE_GOODS, 130004, 2, SOUL_GUIDE_PRICE, { buyLimit: 5, state: TAG.cheap }],
      [9, 141001, 2, 800, { state: TAG.rare }],
    ],
    [1, SOUL_GUIDE_GOODS],
  ),
  store(
    StoreConst.VIEW_INDEX_HORSE,
    MoneyType.HORSE_ESSENCE,
    [
      [1, 110011, 10, 50, { buyLimit: 5 }],
      [2, 110012, 5, 120, { buyLimit: 3 }],
      [3, 110018, 1, 80],
      [4, 110019, 1, 80],
      [5, 110020, 1, 80],
      [6, 110021, 1, 80],
      [7, 260002, 5, 600, { state: TAG.hot }],
      [8, 260003, 2, 900, { state: TAG.rare }],
    ],
    [1],
  ),
  store(StoreConst.VIEW_INDEX_TUPO, MoneyType.TUPO, [
    [1, 131001, 1, 100, { buyLimit: 5 }],
    [2, 131001, 10, 900, { state: TAG.cheap }],
    [3, 131002, 1, 1200, { state: TAG.rare }],
    [4, 131005, 5, 80],
    [5, 110030, 1, 150],
    [6, 136013, 2, 400],
    [7, 136014, 1, 600],
  ]),
  store(StoreConst.VIEW_INDEX_ROYAL_PALACE, MoneyType.ROYAL_MONEY, [
    [1, 130002, 5, 100, { buyLimit: 0 }],
    [2, 133013, 1, 800, { state: TAG.rare }],
    [3, 136014, 2, 600],
    [4, 112002, 1, 200, { buyLimit: 3 }],
    [5, 130007, 1, 300],
    [6, 200101, 1, 400],
  ]),
  {
    ...store(StoreConst.VIEW_INDEX_GOD_EQUIP, MoneyType.GOD_EQUIP, [
      [1, 170001, 1, 30, { state: TAG.hot }],
      [2, 170002, 1, 60, { state: TAG.rare }],
      [3, 130001, 20, 2, { buyLimit: 5 }],
      [4, 130003, 5, 3],
      [5, 255002, 5, 8],
      [6, 200101, 1, 10],
      [7, 200002, 1, 4],
    ]),
    ...onlyBy(130006),
  },
  store(StoreConst.VIEW_INDEX_MELEE_MONEY, MoneyType.GOD_EQUIP, [
    [1, 133007, 1, 10],
    [2, 130002, 5, 4, { buyLimit: 3 }],
    [3, 112002, 1, 6],
    [4, 131003, 5, 5],
    [5, 136013, 2, 12],
    [6, 111002, 10, 2, { buyLimit: 5 }],
    [7, 130007, 1, 8],
  ]),
  store(StoreConst.VIEW_INDEX_SUB_MASTER, MoneyType.SOUL, [
    [1, 143001, 5, 250],
    [2, 143002, 5, 500, { state: TAG.rare }],
    [3, 140002, 10, 400],
    [4, 130005, 1, 80, { buyLimit: 5 }],
    [5, 110023, 1, 60, { buyLimit: 5 }],
    [6, 110024, 5, 50, { buyLimit: 0 }],
    [7, 190002, 1, 700, { state: TAG.fresh }],
  ]),
  {
    ...store(StoreConst.VIEW_INDEX_GOD_CLOTH, MoneyType.GOD_CLOTH, [
      [1, 180001, 1, 30, { state: TAG.hot }],
      [2, 180002, 1, 60, { state: TAG.rare }],
      [3, 130001, 20, 2, { buyLimit: 5 }],
      [4, 130003, 5, 3],
      [5, 254001, 10, 6],
      [6, 110030, 1, 5],
      [7, 200002, 1, 4],
    ]),
    ...onlyBy(130012),
  },
];
