/*
 * Binds the shared super pub logic to the sub-generals' family, so that their score, log and
 * config stay apart from the generals'.
 */
import { singleton } from '#core/lib/singleton';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { SuperPubManagerBase } from './SuperPubManagerBase';

/** The sub-generals' super pub. */
export class SuperSubPubManager extends SuperPubManagerBase {
  static getInstance(): SuperSubPubManager {
    return singleton(SuperSubPubManager);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
