/*
 * Lists what the mall sells, page by page, and flattens it into one array of complete goods. A
 * page sets the currency and the `type` for its rows, and a row adds only what differs from the
 * usual values. The gold and trial pages both charge gold coins, so the page must be told from
 * `type`, not from `payType`. Ids are written by hand and nothing here checks them for duplicates.
 */
import { MallConst, MoneyType } from '#protocol';
import { TREASURE_MATERIAL } from '../generals/accountTables';
import { type Listed, pricedIn, TAG } from './goods';
import { REFRESH_ITEM } from './refreshItem';

/** 0 is no limit, tag or discount. A `hideLvl` of 0 would hide the goods. */
const USUAL = { labelType: 0, dayCount: 0, weekCount: 0, playerLv: 1, hideLvl: 999, cpPrice: 0, cp: 0 };

/**
 * A row's own extras override `USUAL`, and `type` is added last. Row 102 thus becomes one item for
 * 20 gold coins with a `dayCount` of 3, while its `weekCount` stays 0 and its `playerLv` 1. The
 * discount fields are not computed from each other and must be kept in step by hand: `cp` is
 * `cpPrice` in tenths of the price, so 16 of 20 is 8, and 17,500 of 25,000 is 7.
 */
const page = (type: number, payType: number, ...rows: Listed<typeof USUAL>[]) =>
  pricedIn(payType, USUAL, rows).map((goods) => ({ ...goods, type }));

/** An id is the page and a number, and gives the order. Other screens take the price of one item from here. */
export const mallGoods = [
  ...page(
    MallConst.VIEW_PAGE_GOLD,
    MoneyType.GOLD_COIN,
    [101, 133007, 1, 280, { labelType: TAG.hot }],
    [102, REFRESH_ITEM, 1, 20, { cpPrice: 16, cp: 8, dayCount: 3 }],
    [103, 130003, 1, 10],
    [104, 130002, 1, 20],
    [105, 200102, 1, 1800, { weekCount: 1, labelType: TAG.rare }],
    [106, 200003, 1, 2400, { weekCount: 2 }],
    [107, 100003, 5000, 50, { dayCount: 10 }],
    [108, 110001, 10, 20],
    [109, 110002, 5, 40],
    [110, 133013, 1, 600, { playerLv: 30 }],
    [111, 200001, 1, 30, { hideLvl: 30, dayCount: 1, labelType: TAG.cheap }],
    [120, 133022, 1, 200],
    [130, TREASURE_MATERIAL, 5, 20],
  ),
  ...page(
    MallConst.VIEW_PAGE_COIN,
    MoneyType.SILVER_COIN,
    [201, 110001, 1, 1000],
    [202, 110002, 1, 4000, { dayCount: 50 }],
    [203, 110003, 1, 25_000, { cpPrice: 17_500, cp: 7, dayCount: 10 }],
    [204, 133007, 1, 200_000, { dayCount: 10, labelType: TAG.limited }],
    [205, 133006, 1, 20_000],
    [206, 133021, 1, 20_000],
  ),
  ...page(MallConst.VIEW_PAGE_EQUIP, MoneyType.SPAR, [301, 130001, 10, 50], [302, 154001, 1, 800]),
  ...page(
    MallConst.VIEW_PAGE_WAR,
    MoneyType.EXPEDITION,
    [401, 136013, 1, 120, { dayCount: 5, labelType: TAG.recommended }],
    [402, 131003, 2, 60],
    [403, 131004, 2, 40],
    [404, 112002, 1, 300, { weekCount: 5 }],
  ),
  ...page(MallConst.VIEW_PAGE_FOOD, MoneyType.FOOD_GRASS, [501, 110011, 1, 2000]),
  ...page(
    MallConst.VIEW_PAGE_HONOR,
    MoneyType.HONOR,
    [601, 130004, 5, 200, { dayCount: 10 }],
    [602, 141007, 2, 600, { dayCount: 3 }],
    [603, 112001, 1, 50, { dayCount: 20 }],
  ),
  ...page(
    MallConst.VIEW_PAGE_DREAM,
    MoneyType.DREAM,
    [701, 130007, 1, 400, { weekCount: 5 }],
    [702, 131005, 5, 100, { weekCount: 20 }],
  ),
  ...page(MallConst.VIEW_PAGE_BIWU, MoneyType.WUDAO, [801, 131002, 1, 900, { dayCount: 1 }], [802, 110030, 1, 150]),
  ...page(
    MallConst.VIEW_PAGE_TRIAL,
    MoneyType.GOLD_COIN,
    [901, 130005, 2, 60, { dayCount: 5, labelType: TAG.hot }],
    [902, 110023, 1, 40, { dayCount: 10 }],
    [903, 110024, 5, 30],
    [904, 140002, 10, 200, { weekCount: 3 }],
  ),
];
