import { raw } from '#core/config/raw';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  rank: raw.text,
  awards: raw.list(raw.record({ tid: raw.number, num: raw.number })),
});

/** A row of an award table. */
export class BiWuAwardBaseVo {
  rank = 0;
  /** Names the ranks of the row, in marked-up text. */
  rankDes = '';
  private entries: readonly AwardEntry[] = [];

  /** Made on demand: the items' table may be read after this one. */
  get awardList(): PropsVo[] {
    return this.entries.map((entry) => new PropsVo().setAwardPackgeData(entry));
  }

  parseData(key: number, data: unknown): this {
    const { rank, awards } = readRow(data, String(key));
    this.rank = key;
    this.rankDes = rank;
    this.entries = awards;
    return this;
  }
}
