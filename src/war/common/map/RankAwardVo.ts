import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { mapWord } from './mapTexts';

const readRow = raw.record({
  type: raw.number,
  min_rank: raw.number,
  max_rank: raw.number,
  reward: readAwards,
});

/** What a band of places in a ranking of countries or players earns. */
export class RankAwardVo {
  /** Tells the rankings of a mode apart. */
  type = 0;
  /** Both ends belong to the band. */
  min_rank = 0;
  max_rank = 0;
  private reward: readonly AwardEntry[] = [];

  /** Names the band. */
  get rankMsg(): string {
    const { min_rank, max_rank } = this;
    return min_rank === max_rank ? mapWord('place', min_rank) : mapWord('places', min_rank, max_rank);
  }

  /** Made on demand: the items' table may be read after this one. */
  get awardList(): readonly PropsVo[] {
    return AwardUtil.toItems(this.reward);
  }

  contains(rank: number): boolean {
    return this.min_rank <= rank && rank <= this.max_rank;
  }

  parseConfigData(id: number, data: unknown): this {
    return Object.assign(this, readRow(data, String(id)));
  }
}
