import type { PAY_SHOP_COPIES } from '#protocol/activityCopies';
import type { PayShopBaseManager } from './PayShopBaseManager';
import type { Word } from './payShopTexts';

type Messages = (typeof PAY_SHOP_COPIES)[1];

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
export interface PayShopRow extends Messages {
  sortId: number;
  look: PayShopLook;
}

/** The row of a copy's controller and views. */
export interface PayShopCopy extends PayShopRow {
  Manager: { getInstance(): PayShopBaseManager };
}
