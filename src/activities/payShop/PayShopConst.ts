import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import type { PayShopRow } from './PayShopRow';

export const SHOP: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO,
  buy: msg.C_PAY_SHOP_BUY,
  bought: msg.M_PAY_SHOP_BUY,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP,
  look: { background: 'payShopBg', hasDetails: true, secondTag: 4, refusal: 'tooLittleScore' },
};

export const SHOP_2: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO_2,
  buy: msg.C_PAY_SHOP_BUY_2,
  bought: msg.M_PAY_SHOP_BUY_2,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP_2,
  look: { background: 'royalPalaceShopBg', secondTag: 4, refusal: 'tooLittleScore' },
};

export const SHOP_3: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO_3,
  buy: msg.C_PAY_SHOP_BUY_3,
  bought: msg.M_PAY_SHOP_BUY_3,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP_3,
  look: { background: 'scoreShopBg', hasShelves: true, secondTag: 4, refusal: 'tooLittleScore' },
};

export const SHOP_4: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO_4,
  buy: msg.C_PAY_SHOP_BUY_4,
  bought: msg.M_PAY_SHOP_BUY_4,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP_4,
  look: SHOP_3.look,
};

export const SHOP_5: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO_5,
  buy: msg.C_PAY_SHOP_BUY_5,
  bought: msg.M_PAY_SHOP_BUY_5,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP_5,
  look: { ...SHOP_3.look, secondTag: 5 },
};

export const SHOP_6: PayShopRow = {
  info: msg.M_PAY_SHOP_INFO_6,
  buy: msg.C_PAY_SHOP_BUY_6,
  bought: msg.M_PAY_SHOP_BUY_6,
  sortId: ActivityIconConst.SORT_ID_PAY_SHOP_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_PAY_SHOP_6,
  look: { ...SHOP_3.look, secondTag: 6, refusal: 'tooFewPoints' },
};
