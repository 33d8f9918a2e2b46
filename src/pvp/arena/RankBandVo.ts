import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readBand = raw.record({
  min_rank: raw.number,
  max_rank: raw.number,
  awards: readAwards,
});

/** A band of ranks and what it earns. */
export class RankBandVo {
  id = 0;
  /** Both ends belong to the band. */
  min_rank = 0;
  max_rank = 0;
  private entries: readonly AwardEntry[] = [];

  /** Made on demand: the items' table may be read after this one. */
  get awards(): PropsVo[] {
    return PropsVo.fromEntries(this.entries);
  }

  contains(rank: number): boolean {
    return this.min_rank <= rank && rank <= this.max_rank;
  }

  parseData(id: number, data: unknown): this {
    const { min_rank, max_rank, awards } = readBand(data, String(id));
    this.id = id;
    this.min_rank = min_rank;
    this.max_rank = max_rank;
    this.entries = awards;
    return this;
  }
}
