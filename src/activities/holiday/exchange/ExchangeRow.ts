import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_NATIONAL_DAY_EXCHANGE_GAIN,
  M_NATIONAL_DAY_EXCHANGE_GAIN,
  M_NATIONAL_DAY_EXCHANGE_INFO,
} from '#protocol';
import type { NationalExchangeBaseManager } from './NationalExchangeBaseManager';

/** The exchange of one holiday. */
export interface ExchangeRow {
  info: ReplyClass<M_NATIONAL_DAY_EXCHANGE_INFO>;
  claim: RequestClass<C_NATIONAL_DAY_EXCHANGE_GAIN>;
  reply: ReplyClass<M_NATIONAL_DAY_EXCHANGE_GAIN>;
  activityId: number;
  /** The pictures behind an exchange and behind a shortcut. */
  itemBg: string;
  linkBg: string;
}

/** The row of a copy's controller and views. */
export interface ExchangeCopy extends ExchangeRow {
  Manager: { getInstance(): NationalExchangeBaseManager };
}
