import { raw } from '../config/raw';

/** So many items of one template. */
export interface AwardEntry {
  tid: number;
  num: number;
}

/** Reads a table's cell of `{ tid, num }` entries. */
export const readAwards = raw.list(raw.record({ tid: raw.number, num: raw.number }));

const readRow = raw.record({ awardList: readAwards });

/** One reward package, as dungeons and activities preview it. */
export class AwardPackageVo {
  id = 0;
  awardList: readonly AwardEntry[] = [];

  parseConfigData(id: number, row: unknown): void {
    this.id = id;
    this.awardList = readRow(row, String(id)).awardList;
  }
}
