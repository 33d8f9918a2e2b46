import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  rank: raw.text,
  awards: readAwards,
});

/** A row of an award table. */
export class BiWuAwardBaseVo {
  rank = 0;
  /** Names the ranks of the row, in marked-up text. */
  rankDes = '';
  private entries: readonly AwardEntry[] = [];

  /** Made on demand: the items' table may be read after this one. */
  get awardList(): PropsVo[] {
    return PropsVo.fromEntries(this.entries);
  }

  parseData(key: number, data: unknown): this {
    const { rank, awards } = readRow(data, String(key));
    this.rank = key;
    this.rankDes = rank;
    this.entries = awards;
    return this;
  }
}
