/*
 * Binds the shop cell to the sub-generals' pubs, whose manager supplies the score and receives the
 * request, with a question of their own.
 */
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import type { Word } from '../pubTexts';
import { ScoreGoodsCellBase } from './ScoreGoodsCellBase';

/** One goods of the sub-generals' score shop. */
export class SubMasterSelectGird extends ScoreGoodsCellBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected get question(): Word {
    return 'askSubExchange';
  }
}
