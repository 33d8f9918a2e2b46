/*
 * Binds the shared shop cell to the generals, giving the base class their family and the key of
 * the question asked before an exchange.
 */
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import type { Word } from '../pubTexts';
import { ScoreGoodsCellBase } from './ScoreGoodsCellBase';

/** One goods of the generals' score shop. */
export class MasterSelectGird extends ScoreGoodsCellBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected get question(): Word {
    return 'askExchange';
  }
}
