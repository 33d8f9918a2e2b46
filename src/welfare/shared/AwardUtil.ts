import { raw } from '#core/config/raw';
import { log } from '#core/lib/log';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';
import type { PropAwardSocketVo } from '#protocol';

/** Makes item records of the awards in tables and messages. One without an item is left out and logged. */
export class AwardUtil {
  /** Reads a table's cell of `{ tid, num }` entries. */
  static readonly readEntries = raw.list(raw.record({ tid: raw.number, num: raw.number }));

  static toItems(entries: readonly AwardEntry[]): PropsVo[] {
    return entries.filter(hasItem).map(({ tid, num }) => new PropsVo(tid, num));
  }

  static fromMessage(awards: readonly PropAwardSocketVo[]): PropsVo[] {
    return awards.filter(hasItem).map((award) => new PropsVo().setPropAwardMsgData(award));
  }
}

function hasItem({ tid }: { tid: number }): boolean {
  if (PropsManager.getInstance().getPropConfigData(tid)) return true;
  log.warn(`The item table lacks the award ${tid}`);
  return false;
}
