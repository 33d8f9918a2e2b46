import type { RANKED_COPIES } from '#protocol/activityCopies';
import type { GiftsCopy } from '../../RankedRow';
import type { DupGeneralActExchangeBaseManager } from './DupGeneralActExchangeBaseManager';

type Messages = (typeof RANKED_COPIES)['dupGeneral'][1]['exchange'];

/** The exchange of items for awards. */
export interface ExchangeRow extends Messages {
  /** The name of the exchanges' table. */
  table: string;
}

/** The row of a copy's exchange. */
export interface ExchangeCopy extends GiftsCopy {
  exchange: ExchangeRow;
  Exchange: { getInstance(): DupGeneralActExchangeBaseManager };
}
