import { raw } from '../config/raw';

/** So many items of one template. */
export interface AwardEntry {
  tid: number;
  num: number;
}

const readRow = raw.record({ awardList: raw.list(raw.record({ tid: raw.number, num: raw.number })) });

/** One reward package, as dungeons and activities preview it. */
export class AwardPackageVo {
  id = 0;
  awardList: readonly AwardEntry[] = [];

  parseConfigData(id: number, row: unknown): void {
    this.id = id;
    this.awardList = readRow(row, String(id)).awardList;
  }
}
