import type { HOLIDAY_COPIES } from '#protocol/activityCopies';
import type { NationalExchangeBaseManager } from './NationalExchangeBaseManager';

type Messages = (typeof HOLIDAY_COPIES)['NATIONAL_DAY']['exchange'];

/** The exchange of one holiday. */
export interface ExchangeRow extends Messages {
  activityId: number;
  /** The pictures behind an exchange and behind a shortcut. */
  itemBg: string;
  linkBg: string;
}

/** The row of a copy's controller and views. */
export interface ExchangeCopy extends ExchangeRow {
  Manager: { getInstance(): NationalExchangeBaseManager };
}
