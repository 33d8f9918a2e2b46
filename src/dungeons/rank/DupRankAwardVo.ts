import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  rank_msg: raw.text,
  min_rank: raw.number,
  max_rank: raw.number,
  award: readAwards,
});

/** What a band of ranks earns. */
export class DupRankAwardVo {
  id = 0;
  /** Names the band, in marked-up text. */
  rankMsg = '';
  /** Both ends belong to the band. */
  min_rank = 0;
  max_rank = 0;
  private award: { tid: number; num: number }[] = [];

  /** Made on demand: the items' table may be read after this one. */
  get awardList(): PropsVo[] {
    return PropsVo.fromEntries(this.award);
  }

  parseData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.rankMsg = row.rank_msg;
    this.min_rank = row.min_rank;
    this.max_rank = row.max_rank;
    this.award = row.award;
    return this;
  }
}
