import { log } from '#core/lib/log';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';
import type { PropAwardSocketVo } from '#protocol';

/** Makes item records of the awards in tables and messages. One without an item is left out and logged. */
export class AwardUtil {
  static toItems(entries: readonly AwardEntry[]): PropsVo[] {
    return PropsVo.fromEntries(entries.filter(hasItem));
  }

  static fromMessage(awards: readonly PropAwardSocketVo[]): PropsVo[] {
    return PropsVo.fromAwards(awards.filter(hasItem));
  }
}

function hasItem({ tid }: { tid: number }): boolean {
  if (PropsManager.getInstance().getPropConfigData(tid)) return true;
  log.warn(`The item table lacks the award ${tid}`);
  return false;
}
