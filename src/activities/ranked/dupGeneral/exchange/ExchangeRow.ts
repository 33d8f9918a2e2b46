import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_KAIFU_DUP_GENERAL_EXCHANGE_ID,
  M_KAIFU_DUP_GENERAL_EXCHANGE,
  M_KAIFU_DUP_GENERAL_EXCHANGE_ID,
} from '#protocol';
import type { GiftsCopy } from '../../RankedRow';
import type { DupGeneralActExchangeBaseManager } from './DupGeneralActExchangeBaseManager';

/** The exchange of items for awards. */
export interface ExchangeRow {
  info: ReplyClass<M_KAIFU_DUP_GENERAL_EXCHANGE>;
  ask: RequestClass<C_KAIFU_DUP_GENERAL_EXCHANGE_ID>;
  reply: ReplyClass<M_KAIFU_DUP_GENERAL_EXCHANGE_ID>;
  /** The name of the exchanges' table. */
  table: string;
}

/** The row of a copy's exchange. */
export interface ExchangeCopy extends GiftsCopy {
  exchange: ExchangeRow;
  Exchange: { getInstance(): DupGeneralActExchangeBaseManager };
}
