/*
 * Defines one row per pay shop, joining its protocol messages with its icon id and the look of its
 * window. The managers and the controllers are both built from these rows.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { PAY_SHOP_COPIES } from '#protocol/activityCopies';
import type { PayShopRow } from './PayShopRow';

/**
 * The only look with a button for the general's details.
 */
export const SHOP: PayShopRow = {
  ...PAY_SHOP_COPIES[1],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP,
  look: { background: 'payShopBg', hasDetails: true, secondTag: 4, refusal: 'tooLittleScore' },
};

export const SHOP_2: PayShopRow = {
  ...PAY_SHOP_COPIES[2],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_2,
  look: { background: 'royalPalaceShopBg', secondTag: 4, refusal: 'tooLittleScore' },
};

export const SHOP_3: PayShopRow = {
  ...PAY_SHOP_COPIES[3],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_3,
  look: { background: 'scoreShopBg', hasShelves: true, secondTag: 4, refusal: 'tooLittleScore' },
};

/**
 * Uses the very look object of the third shop, so a change there shows here too.
 */
export const SHOP_4: PayShopRow = {
  ...PAY_SHOP_COPIES[4],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_4,
  look: SHOP_3.look,
};

export const SHOP_5: PayShopRow = {
  ...PAY_SHOP_COPIES[5],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_5,
  look: { ...SHOP_3.look, secondTag: 5 },
};

/**
 * Differs from the third shop's look in the tag for state 2 and in the refusal text.
 */
export const SHOP_6: PayShopRow = {
  ...PAY_SHOP_COPIES[6],
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_6,
  look: { ...SHOP_3.look, secondTag: 6, refusal: 'tooFewPoints' },
};
