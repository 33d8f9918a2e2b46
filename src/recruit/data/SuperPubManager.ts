/*
 * Binds the shared super pub logic to the generals' family, with a singleton and so a state of its
 * own.
 */
import { singleton } from '#core/lib/singleton';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { SuperPubManagerBase } from './SuperPubManagerBase';

/** The generals' super pub. */
export class SuperPubManager extends SuperPubManagerBase {
  static getInstance(): SuperPubManager {
    return singleton(SuperPubManager);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
