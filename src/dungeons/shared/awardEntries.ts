import { raw } from '#core/config/raw';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

/** Reads a table's list of `{ tid, num }`. */
export const readAwards = raw.list(raw.record({ tid: raw.number, num: raw.number }));

/** Call it on demand: the items' table may be read after the one that lists them. */
export const itemsOf = (entries: readonly AwardEntry[]) =>
  entries.map((entry) => new PropsVo().setAwardPackgeData(entry));
