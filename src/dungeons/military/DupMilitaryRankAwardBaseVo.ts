import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({ rank: raw.text, awards: readAwards });

/** What a band of ranks earns in the military dungeon. */
export class DupMilitaryRankAwardBaseVo {
  index = 0;
  /** Names the band. */
  rankDec = '';
  private awards: AwardEntry[] = [];

  get awradsList(): PropsVo[] {
    return PropsVo.fromEntries(this.awards);
  }

  parseConfigData(index: number, data: unknown): this {
    const row = readRow(data, String(index));
    this.index = index;
    this.rankDec = row.rank;
    this.awards = row.awards;
    return this;
  }
}
