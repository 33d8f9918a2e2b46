import type { Cancellable } from '#ui/base/BaseContainer';
import { MasterManager } from '../data/MasterManager';

/**
 * Hears the full record of the general whom `idOf` names by then. After a lost connection the server may send summaries
 * first, and only the record tells of a growth whose news was lost.
 */
export function hearRecord(idOf: () => number | undefined, handler: () => void, owner: object): Cancellable {
  return MasterManager.getInstance().addEventListener(
    MasterManager.FULL_RECORDS,
    ({ data }) => data.some(({ id }) => id === idOf()) && handler.call(owner),
    owner,
  );
}
