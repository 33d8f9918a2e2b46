import type { ReplyClass, RequestClass } from '#core/codec/index';
import type { C_PAY_SHOP_BUY, M_PAY_SHOP_BUY, M_PAY_SHOP_INFO } from '#protocol';
import type { PayShopBaseManager } from './PayShopBaseManager';
import type { Word } from './payShopTexts';

/** What differs in the window. */
export interface PayShopLook {
  /** The name of the picture behind it all. */
  background: string;
  /** There is a button that presents the shop's general. */
  hasDetails?: boolean;
  /** The goods hang from shelves instead of standing as tiles. */
  hasShelves?: boolean;
  /** The number of the tag picture for the state 2. */
  secondTag: number;
  /** Told to a player whose score is below the price. */
  refusal: Word;
}

/** One copy of the shop that takes an activity's score. */
export interface PayShopRow {
  info: ReplyClass<M_PAY_SHOP_INFO>;
  buy: RequestClass<C_PAY_SHOP_BUY>;
  bought: ReplyClass<M_PAY_SHOP_BUY>;
  sortId: number;
  /** The function that gates the icon. */
  funcOpenId: number;
  look: PayShopLook;
}

/** The row of a copy's controller and views. */
export interface PayShopCopy extends PayShopRow {
  Manager: { getInstance(): PayShopBaseManager };
}
